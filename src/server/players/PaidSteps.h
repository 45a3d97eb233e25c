#pragma once

#include "master/music/ChartMaster.h"

namespace Server {

class Call;

// Which rewards for ranks, affection and chart goals a player has already got. This must be stored, because an update
// may add a reward for something that the player has reached long ago. Such a reward is put into the present box at the
// next visit to the home screen.
struct PaidSteps {
    using Goal = std::tuple<ChartAchieveType, int>; // Type and Value of a ChartAchieveMaster

    // by character id: the rewards that the player has already got, as ids of CharacterRankRewardMaster
    OrderedMap<int, OrderedSet<int>> Ranks;
    // By card id: the rewards for affection that the player has already got. Each is stored as the Affection that it
    // needs, because the rewards' ids may change.
    OrderedMap<int, OrderedSet<int>> Affection;
    OrderedMap<int, OrderedSet<Goal>> Goals; // by chart id
    // whether the rewards that the player got before PaidSteps was introduced have been added to this record
    bool IsBegun = false;

    static PaidSteps& Of(Call& call);

    static const RecordTable<PaidSteps>& Describe();
};

} // namespace Server
