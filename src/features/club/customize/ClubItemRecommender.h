#pragma once

#include "shared/objects/Card.h"

// What a recommendation is to favour. Below 1 stands for none.
struct ClubItemPriorities {
    int Unit = 0;
    int Attribute = 0;
    int Parameter = 0; // counted from 1
};

// Chooses, of the player's club items, those that do the most for some cards.
class ClubItemRecommender {
public:
    // Writes item ids by spot id. Spots for which the player has nothing stay as they are. Items whose term is over
    // count in towers, but a club deck would lose them at once, and their spots would be empty.
    static void Calculate(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards,
                          OrderedMap<int, int>& result, ClubItemPriorities priorities = {}, bool withEnded = true);
};
