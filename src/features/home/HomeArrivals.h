#pragma once

#include "app/home/HomeNews.h"
#include "framework/scene/IModule.h"

// Shows presents, notices and newly unlocked features on the home screen, one after another.
class HomeArrivals {
public:
    // If false, ShowAllAsync() does nothing, and the notices stay queued.
    static inline bool IsSwitchedOn = true;

    // Queues notices for the next call of ShowAllAsync(). A call that is still showing notices shows these too.
    static void Add(HomeNews::Notices notices);
    // Shows all queued notices, and then calls the functions of HomeNews::Checks(). If the player leaves home, or a
    // notice leads to another screen, the task is cancelled. The remaining notices are then shown when home opens
    // again.
    static Task<> ShowAllAsync(Ref<IModule> home);
};
