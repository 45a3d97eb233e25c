#pragma once

#include "core/Date.h"
#include "core/OrderedMap.h"
#include "core/Record.h"
#include "shared/objects/MissionTypes.h"

namespace Server {

class Call;

// The diamonds that a player spends in one month decide the rank of the next.
struct Mileage {
    Date Month; // its first game day
    int Points = 0;
    MileageRank Rank{};
    bool IsRankAnnounced = false;
    OrderedMap<Date, int> PointsOfMonths; // that are not the present one

    // The caller's, for the present month.
    static Mileage& Of(Call& call);

    void AddSpentDiamonds(int amount, Date now);

    static const RecordTable<Mileage>& Describe();
};

} // namespace Server
