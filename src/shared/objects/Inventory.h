#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/Club.h"
#include "shared/objects/Reward.h"

namespace Shared::Objects {

// What a player owns. In a reply it holds only the entries that changed, with their new totals.
struct Inventory {
    OrderedMap<int, std::shared_ptr<Card>> Cards;
    OrderedMap<int, int> Stocks; // stock id to amount
    OrderedMap<int, std::shared_ptr<ClubItem>> ClubItems;
    OrderedSet<int> Stamps;
    OrderedSet<int> Honors;
    OrderedSet<int> Musics;
    OrderedSet<int> Movies;              // music ids
    OrderedMap<int, int> DuplicateCards; // card id to the number of spare copies
    std::vector<std::tuple<Reward, std::vector<Reward>>>
        ConvertedRewards; // each reward that was converted, and what the player got in its place
    OrderedSet<int> Clothes;

    static const RecordTable<Inventory>& Describe();
};

} // namespace Shared::Objects
