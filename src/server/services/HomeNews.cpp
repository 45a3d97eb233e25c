#include "server/services/HomeNews.h"

namespace Server {

namespace {

std::vector<HomeNews::Tell>& All()
{
    static std::vector<HomeNews::Tell> all;
    return all;
}

} // namespace

HomeNews::HomeNews(Tell tell)
{
    All().push_back(tell);
}

void HomeNews::CollectAll(Call& call, Shared::Services::HomeDataResponse& home)
{
    for (const Tell tell : All())
        tell(call, home);
}

} // namespace Server
