#pragma once

#include "server/system/ServerContent.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/Reward.h"

namespace Server {

// What a live with this score rank brings for each point of stamina that is spent.
struct RankYield {
    ScoreRank Rank{};
    int UserExp = 0;
    int UnitExp = 0;   // for the unit of each main card
    int Affection = 0; // for each main card
    int Coins = 0;
    int DropCount = 0;
    int RoomDropCount = 0; // in a room: additional drops if the total score of all members reaches this rank

    static const RecordTable<RankYield>& Describe();
};

// A reward that a live may drop. The higher its weight, the more often it drops.
struct WeightedDrop : Shared::Objects::Reward {
    int Weight = 0;

    static const RecordTable<WeightedDrop>& Describe();
};

struct LiveContent {
    static constexpr const char* FileName = "Lives.json";

    std::vector<RankYield> Ranks;
    int SupportPercent = 0; // the percentage of UnitExp and Affection that a support card gets
    std::vector<WeightedDrop> Drops;
    // A play of the DJ simulator that has cost stamina brings as much as a live of this rank.
    ScoreRank DJTimeRank{};

    const RankYield& YieldOf(ScoreRank rank) const;

    static const RecordTable<LiveContent>& Describe();
};

} // namespace Server
