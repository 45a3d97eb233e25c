#pragma once

#include "core/Date.h"
#include "core/FunctionRef.h"
#include "shared/services/EventRecords.h"

struct EventMedleySetlistMaster;

namespace Server {

class Call;
struct Resident;

// The points of a player or resident in a ranking. If two have the same number of points, the one who reached it first
// is ahead.
struct EventPlace {
    std::int64_t UserId = 0;
    int Points = 0;
    Date ReachedAt;

    bool operator<(const EventPlace& other) const
    {
        return std::tuple(-Points, ReachedAt, UserId) < std::tuple(-other.Points, other.ReachedAt, other.UserId);
    }
};

// Returns the user's rank, counted from 1, or 0 if the user is not in the ranking.
int RankOf(std::int64_t userId, const std::vector<EventPlace>& places);

// Returns the ranking of the given players and of all residents who have points, sorted by rank.
std::vector<EventPlace> RankWithResidents(std::vector<EventPlace> players,
                                          FunctionRef<EventPlace(const Resident&)> placeOf);

// Returns what the client shows of a ranking: the first twenty places, the places around the caller, and the last place
// of each range that gets rewards.
Shared::Services::EventRankingInfo ShowPlaces(Call& call, const std::vector<EventPlace>& places, int aggregationId);

// Returns the points that a resident gains between `from` and `until`. Residents play on the evenings after `turn`, the
// date when the event's turn began. Each kind of points needs a `seed` of its own. With a common seed, the same
// residents would be the best in all rankings.
EventPlace PlaceOfResident(const Resident& resident, Date turn, std::uint64_t seed, Date from, Date until);
// Returns a resident's score in a set list, or 0 points if the resident has not played the set list by `now`. Like
// players, residents can only play it after gaining a certain number of event points. The name `points` misleads: it is
// the seed with which PlaceOfResident() makes up the resident's event points.
EventPlace BestOfResident(const Resident& resident, const EventMedleySetlistMaster& setlist, Date turn,
                          std::uint64_t points, Date now);

} // namespace Server
