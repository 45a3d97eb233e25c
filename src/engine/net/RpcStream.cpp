#include "engine/net/RpcStream.h"

#include "engine/net/RpcConnection.h"

namespace Engine {

RpcStream::~RpcStream()
{
    Close();
}

void RpcStream::Write(Bytes message)
{
    if (_wire)
        _wire->Write(std::move(message));
}

void RpcStream::Close()
{
    if (_wire)
        _wire->Close();
}

} // namespace Engine
