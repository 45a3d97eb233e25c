#include "server/events/EventPlaces.h"

#include "core/Numbers.h"
#include "core/Random.h"
#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/system/GameDay.h"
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
    Resident::PrepareRecords(call);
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
    // This is a set, because a range of ranks may have several rewards. Each of them has a row with the same
    // HighestRanking.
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

// Makes up a resident's score in a medley of an event. How hard the songs are for the resident (see StrainOf()) is
// chosen at random, but it is at most 0.8, because residents practise a medley before they play it for the ranking.
static int ScoreOf(const Resident& resident, const EventMedleySetlistMaster& setlist, std::uint64_t seed)
{
    Random random(seed);
    const float strain = random.Float(0, 0.8f);
    return MakeUpMedley(ChartsInReach(setlist.MusicIds, resident.Reach), resident.Reach, strain, random).Score;
}

EventPlace PlaceOfResident(const Resident& resident, Date turn, std::uint64_t seed, Date from, Date until)
{
    constexpr float MostPointsOfEvening = 12'000;
    constexpr float MostSongsOfEvening = 20;
    constexpr float HardestLevel = 30;
    constexpr int MostEvenings = 10; // residents then stop, even if the event has no end
    constexpr double MinutesOfSong = 4;

    Random random(SeedOf(resident, turn, seed));
    // `zeal` is squared, so that most residents play only a few songs, and a few residents play for hours.
    const float zeal = random.Float(0.1f, 1);
    const float share = zeal * zeal;
    const float most = MostPointsOfEvening * std::min(resident.Reach / HardestLevel, 1.f);

    float before = 0;
    float after = 0;
    EventPlace place{resident.UserId(), 0, turn};
    for (int evening = 0; evening < MostEvenings; ++evening) {
        const Resident::Visit visit = resident.VisitOn(StartOfGameDay(turn).AddDays(evening));
        const float songs = std::ceil(MostSongsOfEvening * share * visit.Activity);
        const auto playedAt = [&](Date time) {
            return Clamp(std::floor(static_cast<float>((time - visit.Begin).TotalMinutes() / MinutesOfSong)), 0.f,
                         songs);
        };
        const float played = playedAt(until);
        if (played == 0)
            continue;
        before += most * share * visit.Activity * playedAt(from) / songs;
        after += most * share * visit.Activity * played / songs;
        place.ReachedAt = visit.Begin.AddMinutes(MinutesOfSong * played);
    }
    // Both sums are rounded before they are subtracted, so that the points of all days add up to those of the whole
    // event.
    place.Points = Truncate(after) - Truncate(before);
    return place;
}

EventPlace BestOfResident(const Resident& resident, const EventMedleySetlistMaster& setlist, Date turn,
                          std::uint64_t points, Date now)
{
    constexpr int LastBeginOnEvening = 2;
    constexpr int MostEvenings = 10;
    const std::uint64_t seed = SeedOf(resident, turn, static_cast<std::uint64_t>(setlist.PrimaryKey()));
    for (int evening = Random(~seed).Int(0, LastBeginOnEvening + 1); evening < MostEvenings; ++evening) {
        const Resident::Visit visit = resident.VisitOn(StartOfGameDay(turn).AddDays(evening));
        const Date played = visit.Begin.AddMinutes(Random(~seed).Float(5, 25));
        if (now < played)
            break;
        if (visit.Activity > 0 && PlaceOfResident(resident, turn, points, turn, played).Points >= setlist.RequiredPoint)
            return {resident.UserId(), ScoreOf(resident, setlist, seed), played};
    }
    return {resident.UserId(), 0, turn};
}

} // namespace Server
