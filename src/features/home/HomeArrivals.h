#pragma once

#include "app/home/HomeNews.h"
#include "framework/scene/IModule.h"

// What the home screen tells the player once it is open, one thing after another: presents, notices, and features that
// have been unlocked.
class HomeArrivals {
public:
    // If false, nothing is shown, and everything stays queued until home opens again.
    static inline bool IsSwitchedOn = true;

    // Queues notices for the next call of ShowAllAsync(). If one is already running, it shows them after the notices
    // that were queued before.
    static void Add(HomeNews::Notices notices);
    // Shows everything that is queued. If the player leaves home, or a notice leads to another screen, the task is
    // cancelled, and the remaining notices are shown when home opens again.
    static Task<> ShowAllAsync(Ref<IModule> home);
};
