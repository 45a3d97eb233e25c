#pragma once

#include "engine/tasks/Task.h"

#include <cstdint>

// Takes the player to another player's club. With `isDirectMedley`, the club is not shown. Instead, the player chooses
// a difficulty, and plays the first set list that the other player has opened to visitors.
class ClubVisitModel {
public:
    static Task<> VisitRandomAsync(bool isDirectMedley);
    // Lets the player choose a friend, and visits this friend's club. With `isDirectMedley`, a friend without a set
    // list that is open to visitors cannot be visited. The player is then told so, and can choose another friend.
    static Task<> VisitFriendAsync(bool isDirectMedley);

private:
    static Task<bool> PlaySetlistAsync(std::int64_t userId);
};
