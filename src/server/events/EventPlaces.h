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

// What a resident gains between two moments of an event, on the evenings since its turn began. `seed` tells one kind of
// points from another: nobody is the best in all of them.
EventPlace PlaceOfResident(const Resident& resident, Date turn, std::uint64_t seed, Date from, Date until);
// The best score in a set list, which they open with the event's points. Those have the seed `points`.
EventPlace BestOfResident(const Resident& resident, const EventMedleySetlistMaster& setlist, Date turn,
                          std::uint64_t points, Date now);

// Residents once came at all hours, day and night. A turn that has begun like that ends so: nobody loses a point.
bool IsFormerTurn(Call& call, Date turn);
EventPlace FormerPlaceOfResident(const Resident& resident, Date start, Date close, Date now, std::uint64_t seed);
EventPlace FormerBestOfResident(const Resident& resident, const EventMedleySetlistMaster& setlist, Date start,
                                Date now);

} // namespace Server
