#pragma once

#include "engine/tasks/Task.h"

#include <cstdint>

// Takes the player to another player's club. With `isDirectMedley`, the club is skipped: the player chooses the
// difficulty of a set list that is open to visitors there, and plays it.
class ClubVisitModel {
public:
    static Task<> VisitRandomAsync(bool isDirectMedley);
    // Lets the player choose a friend. With `isDirectMedley`, if the friend has no open set list, the player is told so
    // and can choose another one.
    static Task<> VisitFriendAsync(bool isDirectMedley);

private:
    static Task<bool> PlaySetlistAsync(std::int64_t userId);
};
