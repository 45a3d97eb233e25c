#pragma once

#include "master/music/ChartMaster.h"

namespace Server {

class Call;

// Which rewards for ranks, affection and chart goals a player has already been given. The player's progress alone does
// not tell, because an update may add a reward below it, or move one. Rewards that are reached but were never paid are
// put into the present box at the next visit to home.
struct PaidSteps {
    using Goal = std::tuple<ChartAchieveType, int>; // Type and Value of a ChartAchieveMaster

    OrderedMap<int, OrderedSet<int>> Ranks; // by character id: ids of CharacterRankRewardMaster
    // By card id: the Affection of each paid CardAffectionRewardMaster. Their ids only number the steps, and may
    // change.
    OrderedMap<int, OrderedSet<int>> Affection;
    OrderedMap<int, OrderedSet<Goal>> Goals; // by chart id
    bool IsBegun = false; // whether everything that was paid before this record existed has been entered

    static PaidSteps& Of(Call& call);

    static const RecordTable<PaidSteps>& Describe();
};

} // namespace Server
