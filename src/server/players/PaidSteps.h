#pragma once

#include "master/music/ChartMaster.h"

namespace Server {

class Call;

// Which rewards for ranks, affection and chart goals a player has already got. The player's progress does not tell
// this, because an update may add or move a reward that lies below it. If a reward is reached but was never paid, the
// player finds it in the present box after the next visit to the home screen.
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
