#pragma once

#include "core/Date.h"
#include "core/FunctionRef.h"
#include "shared/services/EventRecords.h"

struct EventMedleySetlistMaster;

namespace Server {

class Call;
struct Resident;

// Somebody's points in a ranking. Of equal ones, who had them first is ahead.
struct EventPlace {
    std::int64_t UserId = 0;
    int Points = 0;
    Date ReachedAt;

    bool operator<(const EventPlace& other) const
    {
        return std::tuple(-Points, ReachedAt, UserId) < std::tuple(-other.Points, other.ReachedAt, other.UserId);
    }
};

// Counted from 1; 0 for somebody who is not among them.
int RankOf(std::int64_t userId, const std::vector<EventPlace>& places);

// Adds the residents who have points already, and puts the best first.
std::vector<EventPlace> RankWithResidents(std::vector<EventPlace> players,
                                          FunctionRef<EventPlace(const Resident&)> placeOf);

// The first twenty, those around the caller, and whoever holds the last place of each range that the ranking rewards.
Shared::Services::EventRankingInfo ShowPlaces(Call& call, const std::vector<EventPlace>& places, int aggregationId);

// How many points a resident has made by now in something that runs for that time. `seed` tells one ranking from
// another: nobody is the best in all of them.
EventPlace PlaceOfResident(const Resident& resident, Date start, Date close, Date now, std::uint64_t seed);
// The same for a set list, which counts the best score.
EventPlace BestOfResident(const Resident& resident, const EventMedleySetlistMaster& setlist, Date start, Date now);

} // namespace Server
