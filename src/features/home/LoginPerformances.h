#pragma once

#include "shared/services/HomeRecords.h"

// The full-screen animations that are played before home appears: today's login bonuses, the announcement of new
// gachas, and new songs.
class LoginPerformances {
public:
    using LoginBonuses = OrderedMap<int, Shared::Objects::LoginBonus>;

    // Plays the animations one after the other, and leaves out any that fails. Returns whether at least one was shown.
    // With `isOnTheWayToHome`, the loading screen (InSceneLoading) appears before the last animation is removed, and
    // the caller has to hide the loading screen.
    static Task<bool> PlayAsync(LoginBonuses loginBonuses, bool isOnTheWayToHome);

    // Switches the animations off until the next login. For tests, and for a debug start of home.
    static void Skip();
};
