#pragma once

#include "core/Record.h"
#include "shared/objects/Card.h"
#include "shared/objects/Club.h"
#include "shared/objects/Reward.h"

namespace Shared::Objects {

// What a player owns. In replies other than UserResponse, it holds only the entries that changed, with their new
// totals.
struct Inventory {
    OrderedMap<int, std::shared_ptr<Card>> Cards;
    OrderedMap<int, int> Stocks; // the amounts, by stock id
    OrderedMap<int, std::shared_ptr<ClubItem>> ClubItems;
    OrderedSet<int> Stamps;
    OrderedSet<int> Honors;
    OrderedSet<int> Musics;
    OrderedSet<int> Movies;              // the ids of the songs whose video the player owns
    OrderedMap<int, int> DuplicateCards; // the number of spare copies, by card id
    std::vector<std::tuple<Reward, std::vector<Reward>>>
        ConvertedRewards; // each reward that was converted, and what the player got in its place
    OrderedSet<int> Clothes;

    static const RecordTable<Inventory>& Describe();
};

} // namespace Shared::Objects
