#pragma once

#include "shared/objects/Card.h"

// What a recommendation should favour: the id of a band, the id of an attribute, and a parameter. 0 means none.
struct ClubItemPriorities {
    int Unit = 0;
    int Attribute = 0;
    int Parameter = 0; // its place in CardParameters, counted from 1
};

// Recommends the player's club items that raise the power of the given cards the most.
class ClubItemRecommender {
public:
    // Stores the recommended items in `result`, as item ids by spot id. Spots for which the player owns no item are not
    // changed. With `withEnded`, items whose term has ended are recommended too. They still count in towers, but a club
    // deck would remove them at once.
    static void Calculate(const std::vector<std::shared_ptr<Shared::Objects::Card>>& cards,
                          OrderedMap<int, int>& result, ClubItemPriorities priorities = {}, bool withEnded = true);
};
