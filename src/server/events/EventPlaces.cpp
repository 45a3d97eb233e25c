#include "server/events/EventPlaces.h"

#include "core/Random.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "server/calls/Call.h"
#include "server/players/MadeUpPast.h"
#include "server/players/Profiles.h"
#include "server/residents/Resident.h"

namespace Server {

using Shared::Objects::EventRank;

int RankOf(std::int64_t userId, const std::vector<EventPlace>& places)
{
    const auto found = std::ranges::find(places, userId, &EventPlace::UserId);
    return found == places.end() ? 0 : static_cast<int>(found - places.begin()) + 1;
}

std::vector<EventPlace> RankWithResidents(std::vector<EventPlace> players,
                                          FunctionRef<EventPlace(const Resident&)> placeOf)
{
    for (const Resident& resident : Resident::All())
        if (const EventPlace place = placeOf(resident); place.Points > 0)
            players.push_back(place);
    std::ranges::sort(players, std::less());
    return players;
}

Shared::Services::EventRankingInfo ShowPlaces(Call& call, const std::vector<EventPlace>& places, int aggregationId)
{
    Resident::MoveIn(call);
    constexpr int TopCount = 20;
    constexpr int Neighbours = 10;
    const int count = static_cast<int>(places.size());
    const auto rows = [&](int first, int last) {
        std::vector<EventRank> ranks;
        for (int rank = std::max(first, 1); rank <= std::min(last, count); ++rank) {
            const EventPlace& place = places[rank - 1];
            ranks.push_back({place.Points, rank, PublicProfile(call, place.UserId)});
        }
        return ranks;
    };

    Shared::Services::EventRankingInfo info{.TopRankings = rows(1, TopCount)};
    if (const int mine = RankOf(call.UserId(), places))
        info.AroundMeRankings = rows(mine - Neighbours, mine + Neighbours);
    // A range may have several rewards.
    std::set<int> borders;
    for (const EventRankingRewardMaster* row : EventRankingRewardMaster::GetList())
        if (row->AggregationPrimaryKey == aggregationId)
            borders.insert(row->HighestRanking);
    for (const int border : borders)
        std::ranges::move(rows(border, border), std::back_inserter(info.Borders));
    return info;
}

static std::uint64_t SeedOf(const Resident& resident, Date start, std::uint64_t seed)
{
    return (static_cast<std::uint64_t>(resident.Number) << 32) ^ seed ^ static_cast<std::uint64_t>(start.Ticks());
}

EventPlace PlaceOfResident(const Resident& resident, Date start, Date close, Date now, std::uint64_t seed)
{
    constexpr float MostPointsPerHour = 500;
    constexpr float HardestLevel = 30;
    constexpr double HoursBetweenLives = 3;
    constexpr double LongestHours = 10 * 24; // of an event without end, they tire

    Random random(SeedOf(resident, start, seed));
    // Few play for hours, and most for a few songs.
    const float zeal = random.Float(0.1f, 1);
    const float pace = MostPointsPerHour * zeal * zeal * std::min(resident.Reach / HardestLevel, 1.f);
    // They play a live now and then, not all the time.
    const double hours = std::clamp((std::min(now, close) - start).TotalHours(), 0.0, LongestHours);
    const double playedUntil = std::floor(hours / HoursBetweenLives) * HoursBetweenLives;
    return {resident.UserId(), static_cast<int>(pace * playedUntil), start.AddHours(playedUntil)};
}

EventPlace BestOfResident(const Resident& resident, const EventMedleySetlistMaster& setlist, Date start, Date now)
{
    constexpr float LastComesAfterHours = 60;
    const std::uint64_t seed = SeedOf(resident, start, static_cast<std::uint64_t>(setlist.PrimaryKey()));
    const Date played = start.AddHours(Random(seed).Float(1, LastComesAfterHours));
    if (now < played)
        return {resident.UserId(), 0, start};
    return {resident.UserId(), MakeUpMedley(setlist.MusicIds, resident.Reach, seed).second.Score, played};
}

} // namespace Server
