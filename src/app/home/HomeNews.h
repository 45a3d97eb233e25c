#pragma once

#include "core/Hook.h"
#include "engine/tasks/Task.h"

#include <functional>

namespace Shared::Services {
struct HomeDataResponse;
}

// The buttons of the home screen and of the menu on which a HomeNews can show a badge.
enum class HomeButton { Live, Unit, Gacha, ExchangeShop, Club, Map, DiamondShop };

// The order in which new things are shown on the home screen. Silent is for features that read the server's news
// without showing anything.
enum class HomeOrder { Silent, Deliveries, Conversions, Songs, Notices, DailyBoxes, Mileage, Unlocks, NextMileage };

// Lets a feature show something on the home screen. The feature declares a constant of this type in its own file, so
// the home screen does not need to know the feature. There are three kinds of constants.
//
// The first kind shows a badge on the button that opens the feature. The function returns whether this device knows of
// anything new:
//
//     const HomeNews newDraws(HomeButton::Gacha, [] { return GachaSaveData::Load().HasNewGacha(); });
//
// The second kind shows notices about news from the server. The function is called each time the home screen receives
// news, and adds functions to `notices`. When the screen is open, these are called one after another:
//
//     const HomeNews songs(HomeOrder::Songs, [](const HomeDataResponse& news, HomeNews::Notices& notices) {
//         notices.push_back([presents = news.MusicPresents] { return ShowAsync(presents); });
//     });
//
// The third kind is for notices that do not depend on news from the server. The function is called each time all other
// notices have been shown:
//
//     const HomeNews unlocks(HomeOrder::Unlocks, ShowGrowthUnlocksAsync);
class HomeNews {
public:
    using Notices = std::vector<std::function<Task<>()>>;
    using IsNew = bool (*)();
    using Receive = void (*)(const Shared::Services::HomeDataResponse& news, Notices& notices);
    using Check = Task<> (*)();

    HomeNews(HomeButton button, IsNew isNew);
    HomeNews(HomeOrder order, Receive receive);
    HomeNews(HomeOrder order, Check check);

    static bool IsMarked(HomeButton button);
    static Notices ReceiveAll(const Shared::Services::HomeDataResponse& news);
    static Notices Checks();

    // If the home screen is open, requests the news from the server again. Call it after changing something that the
    // home screen shows.
    static inline Hook<void()> Refresh;
};
