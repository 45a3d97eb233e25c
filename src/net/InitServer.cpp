#include "net/InitServer.h"

namespace {

std::string initServerAddress;

} // namespace

const std::string& InitServer::Address()
{
    return initServerAddress;
}

void InitServer::SetAddress(std::string address)
{
    initServerAddress = std::move(address);
}
