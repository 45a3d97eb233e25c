#pragma once

#include "app/home/HomeNews.h"
#include "framework/scene/IModule.h"

// What the home screen tells the player once it is open, one thing after another: presents, notices, and features that
// have been unlocked.
class HomeArrivals {
public:
    // If false, home tells nothing, and keeps everything for a later visit.
    static inline bool IsSwitchedOn = true;

    // Queues notices. They are shown when home opens the next time. If it is still showing others, they follow those.
    static void Add(HomeNews::Notices notices);
    // Shows everything that is queued. If the player leaves home, or a notice leads to another screen, the task is
    // cancelled, and the remaining notices wait for the next visit.
    static Task<> ShowAllAsync(Ref<IModule> home);
};
