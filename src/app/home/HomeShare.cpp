#include "app/home/HomeShare.h"

#include "core/Log.h"

namespace {

template <class Key, class Share> std::multimap<Key, Share>& Shares()
{
    static std::multimap<Key, Share> shares;
    return shares;
}

} // namespace

HomeShare::HomeShare(HomeWay way, IsNew isNew)
{
    Shares<HomeWay, IsNew>().emplace(way, isNew);
}

HomeShare::HomeShare(HomeTurn turn, Receive receive)
{
    Shares<HomeTurn, Receive>().emplace(turn, receive);
}

HomeShare::HomeShare(HomeTurn turn, Check check)
{
    Shares<HomeTurn, Check>().emplace(turn, check);
}

// When one of the functions throws, for example because of a broken table row or save data, only its own badge is
// missing.
bool HomeShare::IsMarked(HomeWay way)
{
    bool isMarked = false;
    const auto [first, last] = Shares<HomeWay, IsNew>().equal_range(way);
    for (auto share = first; share != last; ++share)
        RunGuarded([&] { isMarked = isMarked || share->second(); });
    return isMarked;
}

HomeShare::Notices HomeShare::ReceiveAll(const Shared::Services::HomeDataResponse& news)
{
    Notices notices;
    for (const auto& [turn, receive] : Shares<HomeTurn, Receive>())
        RunGuarded([&] { receive(news, notices); });
    return notices;
}

HomeShare::Notices HomeShare::Checks()
{
    Notices checks;
    for (const auto& [turn, check] : Shares<HomeTurn, Check>())
        checks.push_back(check);
    return checks;
}
