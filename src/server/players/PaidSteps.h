#pragma once

#include "master/music/ChartMaster.h"

namespace Server {

class Call;

// Which rewards on the way up a player has had. How far somebody is does not tell: the tables may gain a reward below
// that, or move one. What is reached and was never paid is put into the present box at the next visit to home.
struct PaidSteps {
    using Goal = std::tuple<ChartAchieveType, int>; // its Type and Value

    OrderedMap<int, OrderedSet<int>> Ranks;     // by character: rows of CharacterRankRewardMaster
    OrderedMap<int, OrderedSet<int>> Affection; // by card: what the steps take. Their ids only tell their order.
    OrderedMap<int, OrderedSet<Goal>> Goals;    // by chart
    bool IsBegun = false;                       // all from before this record was kept is in it

    static PaidSteps& Of(Call& call);

    static const RecordTable<PaidSteps>& Describe();
};

} // namespace Server
