#pragma once

#include "app/home/HomeShare.h"
#include "framework/scene/IModule.h"

// What home tells the player one thing after another once it is open: presents, notices, what has become possible.
class HomeArrivals {
public:
    // While this is off, home keeps to itself what it has to tell.
    static inline bool IsSwitchedOn = true;

    // They are shown at the next opening of home, or in the present one while that is still at it.
    static void Add(HomeShare::Notices notices);
    // Ends as cancelled when the player leaves home or a notice leads elsewhere; those behind it wait for the next
    // time.
    static Task<> ShowAllAsync(Ref<IModule> home);
};
