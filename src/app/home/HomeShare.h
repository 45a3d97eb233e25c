#pragma once

#include "core/Hook.h"
#include "engine/tasks/Task.h"

#include <functional>

namespace Shared::Services {
struct HomeDataResponse;
}

// The buttons of home and of the menu that can wear a mark.
enum class HomeWay { Live, Unit, Gacha, ExchangeShop, Club, Map, DiamondShop };

// The order in which home tells what is new. Silent is for whoever only takes note of the server's news.
enum class HomeTurn { Silent, Deliveries, Conversions, Songs, Notices, DailyBoxes, Mileage, Unlocks, NextMileage };

// What a feature has to tell on home. Its file says so with a constant of this type; home asks no feature for it.
//
// What puts a mark on the way to it, here or on this device:
//
//     const HomeShare newDraws(HomeWay::Gacha, [] { return GachaSaveData::Load().HasNewGacha(); });
//
// What it takes from the server's news, at every visit, and what it then shows once home is open, one after another:
//
//     const HomeShare songs(HomeTurn::Songs, [](const HomeDataResponse& news, HomeShare::Notices& notices) {
//         notices.push_back([presents = news.MusicPresents] { return ShowAsync(presents); });
//     });
//
// What it finds out by itself, once each time that home has told all of that:
//
//     const HomeShare unlocks(HomeTurn::Unlocks, ShowGrowthUnlocksAsync);
class HomeShare {
public:
    using Notices = std::vector<std::function<Task<>()>>;
    using IsNew = bool (*)();
    using Receive = void (*)(const Shared::Services::HomeDataResponse& news, Notices& notices);
    using Check = Task<> (*)();

    HomeShare(HomeWay way, IsNew isNew);
    HomeShare(HomeTurn turn, Receive receive);
    HomeShare(HomeTurn turn, Check check);

    static bool IsMarked(HomeWay way);
    static Notices ReceiveAll(const Shared::Services::HomeDataResponse& news);
    static Notices Checks();

    // Home asks for its news again, if it is on the screen. For whoever has just changed something that it shows.
    static inline Hook<void()> Refresh;
};
