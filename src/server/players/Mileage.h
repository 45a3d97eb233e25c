#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"
#include "core/Record.h"
#include "shared/objects/MissionTypes.h"

namespace Server {

class Call;

// A player's mileage: the diamonds that a player spends in one month decide the rank of the next month.
struct Mileage {
    Date Month; // the first game day of the present month
    int Points = 0;
    MileageRank Rank{};
    bool IsRankAnnounced = false;
    OrderedMap<Date, int> PointsOfMonths; // the points of all other months, by their first game day

    // Returns the caller's mileage. When another month has begun since the last call, switches to it first.
    static Mileage& Of(Call& call);

    void AddSpentDiamonds(int amount, Date now);

    static const RecordTable<Mileage>& Describe();
};

} // namespace Server
