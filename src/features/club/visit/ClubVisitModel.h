#pragma once

#include "engine/tasks/Task.h"

#include <cstdint>

// Going to another player's club, or straight to playing the set list that is open there.
class ClubVisitModel {
public:
    static Task<> VisitRandomAsync(bool isDirectMedley);
    // Lets the player choose one; who has nothing to play is told so, and another can be chosen.
    static Task<> VisitFriendAsync(bool isDirectMedley);

private:
    static Task<bool> PlaySetlistAsync(std::int64_t userId);
};
