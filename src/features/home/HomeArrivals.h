#pragma once

#include "app/home/HomeNews.h"
#include "framework/scene/IModule.h"

// What the home screen tells the player once it is open, one thing after another: presents, notices, and features that
// have been unlocked.
class HomeArrivals {
public:
    // If false, ShowAllAsync() does nothing, and the notices stay queued.
    static inline bool IsSwitchedOn = true;

    // Queues notices for the next call of ShowAllAsync(). If a call is already running, it shows these notices too.
    static void Add(HomeNews::Notices notices);
    // Shows everything that is queued. If the player leaves home, or a notice leads to another screen, the task is
    // cancelled, and the remaining notices are shown when home opens again.
    static Task<> ShowAllAsync(Ref<IModule> home);
};
