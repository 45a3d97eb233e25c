#include "server/services/HomeShare.h"

namespace Server {

namespace {

std::vector<HomeShare::Tell>& Shares()
{
    static std::vector<HomeShare::Tell> shares;
    return shares;
}

} // namespace

HomeShare::HomeShare(Tell tell)
{
    Shares().push_back(tell);
}

void HomeShare::CollectAll(Call& call, Shared::Services::HomeDataResponse& home)
{
    for (const Tell tell : Shares())
        tell(call, home);
}

} // namespace Server
