#include "app/home/HomeNews.h"

#include "core/Log.h"

namespace {

template <class Key, class Function> std::multimap<Key, Function>& All()
{
    static std::multimap<Key, Function> all;
    return all;
}

} // namespace

HomeNews::HomeNews(HomeButton button, IsNew isNew)
{
    All<HomeButton, IsNew>().emplace(button, isNew);
}

HomeNews::HomeNews(HomeOrder order, Receive receive)
{
    All<HomeOrder, Receive>().emplace(order, receive);
}

HomeNews::HomeNews(HomeOrder order, Check check)
{
    All<HomeOrder, Check>().emplace(order, check);
}

// Returns whether any feature has something new for the button. If the function of one feature throws, for example
// because of a damaged table row, the functions of the other features are called nevertheless.
bool HomeNews::IsMarked(HomeButton button)
{
    bool isMarked = false;
    const auto [first, last] = All<HomeButton, IsNew>().equal_range(button);
    for (auto entry = first; entry != last; ++entry)
        RunGuarded([&] { isMarked = isMarked || entry->second(); });
    return isMarked;
}

HomeNews::Notices HomeNews::ReceiveAll(const Shared::Services::HomeDataResponse& news)
{
    Notices notices;
    for (const auto& [order, receive] : All<HomeOrder, Receive>())
        RunGuarded([&] { receive(news, notices); });
    return notices;
}

HomeNews::Notices HomeNews::Checks()
{
    Notices checks;
    for (const auto& [order, check] : All<HomeOrder, Check>())
        checks.push_back(check);
    return checks;
}
