#pragma once

#include "shared/services/HomeRecords.h"

// What covers the screen before home appears: today's stamps, new members to draw, new songs.
class LoginPerformances {
public:
    using LoginBonuses = OrderedMap<int, Shared::Objects::LoginBonus>;

    // One after another. One that fails is left out. Gives whether there was anything to see; on the way to home the
    // screen is covered by InSceneLoading then.
    static Task<bool> PlayAsync(LoginBonuses loginBonuses, bool isOnTheWayToHome);

    // There are none until the next login: for tests, and for whoever opens home to look at it.
    static void Skip();
};
