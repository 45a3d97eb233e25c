#pragma once

#include "core/Hook.h"
#include "engine/tasks/Task.h"

#include <functional>

namespace Shared::Services {
struct HomeDataResponse;
}

// The buttons of the home screen and of the menu that can have a badge for something new.
enum class HomeButton { Live, Unit, Gacha, ExchangeShop, Club, Map, DiamondShop };

// The order in which the home screen shows what is new. Silent is for features that only read the server's news, and
// show nothing.
enum class HomeOrder { Silent, Deliveries, Conversions, Songs, Notices, DailyBoxes, Mileage, Unlocks, NextMileage };

// Lets a feature put something on the home screen. The feature's own file declares a constant of this type, so that the
// home screen does not have to know the feature. There are three kinds.
//
// A badge on the button that leads to the feature. The function returns whether this device knows of anything new:
//
//     const HomeNews newDraws(HomeButton::Gacha, [] { return GachaSaveData::Load().HasNewGacha(); });
//
// Notices about the server's news. The function gets the news at every visit to the home screen. What it adds to
// `notices` is shown once the screen is open, one after another:
//
//     const HomeNews songs(HomeOrder::Songs, [](const HomeDataResponse& news, HomeNews::Notices& notices) {
//         notices.push_back([presents = news.MusicPresents] { return ShowAsync(presents); });
//     });
//
// Something that the feature finds out by itself. The function runs each time when all notices have been shown:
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

    // Asks the server for the news again, if the home screen is open. Call it after changing something that the home
    // screen shows.
    static inline Hook<void()> Refresh;
};
