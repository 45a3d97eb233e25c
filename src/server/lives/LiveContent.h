#pragma once

#include "server/system/ServerContent.h"
#include "shared/logic/LiveTypes.h"
#include "shared/objects/Reward.h"

namespace Server {

// What a live of one score rank brings for each point of stamina.
struct RankYield {
    ScoreRank Rank{};
    int UserExp = 0;
    int UnitExp = 0;   // for each main card, to its unit
    int Affection = 0; // for each main card
    int Coins = 0;
    int DropCount = 0;
    int RoomDropCount = 0; // on top, by the rank that a room has reached together

    static const RecordTable<RankYield>& Describe();
};

// One of the things that may drop.
struct WeightedDrop : Shared::Objects::Reward {
    int Weight = 0;

    static const RecordTable<WeightedDrop>& Describe();
};

struct LiveContent {
    static constexpr const char* FileName = "Lives.json";

    std::vector<RankYield> Ranks;
    int SupportPercent = 0; // what a support card has of UnitExp and Affection
    std::vector<WeightedDrop> Drops;
    ScoreRank DJTimeRank{}; // whose yield a play of the DJ simulator brings

    const RankYield& YieldOf(ScoreRank rank) const;

    static const RecordTable<LiveContent>& Describe();
};

} // namespace Server
