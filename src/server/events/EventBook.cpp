#include "server/events/EventBook.h"

#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "master/events/RaidBossMaster.h"
#include "server/calls/Routes.h"
#include "server/events/EventPlaces.h"
#include "server/players/Ledger.h"
#include "server/players/PresentBox.h"
#include "server/residents/Resident.h"
#include "server/services/HomeNews.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// In the table event_points, `turn` is the date when the event's turn began, and `starts`, `closes` and `results` are
// the dates of the ranking. These dates are stored because the master tables have only the dates of the present turn.
const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS event_points (user INTEGER, aggregation INTEGER, turn INTEGER, "
                  "day INTEGER, points INTEGER, reached INTEGER, told INTEGER DEFAULT 0, starts INTEGER, "
                  "closes INTEGER, results INTEGER, paid INTEGER DEFAULT 0, "
                  "PRIMARY KEY (user, aggregation, turn, day)); "
                  "CREATE INDEX IF NOT EXISTS event_points_by_turn ON event_points (aggregation, turn, day);"
                  "CREATE TABLE IF NOT EXISTS event_rewards (user INTEGER, turn INTEGER, day INTEGER, reward INTEGER, "
                  "PRIMARY KEY (user, turn, day, reward))");
    // Before this migration, it was not stored which rewards were paid. But players got each reward as soon as they had
    // the points for it. So all rewards up to a player's points are stored as paid. Each pair of VALUES has the last
    // two digits of a reward's id, and the points that the reward needed.
    routes.Migration("2026-12-28 note which rewards for points are paid",
                     "INSERT INTO event_rewards SELECT user, turn, day, aggregation * 100 + column1 "
                     "FROM event_points JOIN (VALUES (1, 100), (2, 300), (3, 600), (4, 1000), (5, 2000), (6, 3000), "
                     "(7, 5000), (8, 7500), (9, 10000), (10, 15000), (11, 20000), (12, 30000), (13, 50000)) "
                     "ON points >= column2 WHERE aggregation IN (10, 20, 30, 40, 50)");
    // This migration does nothing any more. Its name has to stay: a database in which it has run would otherwise be
    // refused as newer than the server.
    routes.Migration("2027-01-02 residents come in the evening", "");
});

const HomeNews rewards([](Call& call, HomeDataResponse&) {
    EventBook::PayLateRewards(call);
    EventBook::PayRankings(call);
});

// The turns of events in which GrantWelcomeItems() was called for the player.
struct EventVisits {
    OrderedMap<int, Date> Turns; // by event id: the turn of the last visit
    // By event id: the other turns that the player has visited. They are earlier than the one in Turns, unless the
    // clock once ran ahead.
    OrderedMap<int, std::vector<Date>> OtherTurns;

    static const RecordTable<EventVisits>& Describe()
    {
        static const RecordTable<EventVisits> table{
            "EventVisits", {0, "Turns", &EventVisits::Turns}, {1, "OtherTurns", &EventVisits::OtherTurns}};
        return table;
    }
};

bool IsOfDays(const EventAggregationBaseMaster* aggregation)
{
    return aggregation->AggregationType == EventAggregationType::DailyAddPoint;
}

} // namespace

bool EventBook::GrantWelcomeItems(Ledger& ledger)
{
    auto& visits = _call.Record<EventVisits>();
    const Date last = std::exchange(visits.Turns[_event->Id], _event->StartDate);
    if (last == _event->StartDate)
        return false;
    std::vector<Date>& others = visits.OtherTurns[_event->Id];
    others.push_back(last);
    if (std::erase(others, _event->StartDate) > 0 || _event->EntryBonusStockAmount == 0)
        return false;
    ledger.GrantStock(_event->StockId, _event->EntryBonusStockAmount);
    return true;
}

void EventBook::AddPoints(int points, Ledger& ledger)
{
    for (const EventAggregationBaseMaster* aggregation : Begun()) {
        // Points that come after the event has closed count as if they had come at its last moment.
        const bool isOpen = std::min(_call.Now(), _event->ReceptionCloseDate) <= aggregation->ReceptionCloseDate();
        if (isOpen
            && (aggregation->AggregationType == EventAggregationType::MainAddPoint
                || aggregation->AggregationType == EventAggregationType::CommonAddPoint || IsOfDays(aggregation)))
            Add(aggregation, points, ledger);
    }
}

void EventBook::Add(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger)
{
    const int before = PointsIn(aggregation->Id, Today(aggregation));
    if (points > 0)
        Set(aggregation, before, points > INT_MAX - before ? INT_MAX : before + points, ledger);
}

void EventBook::KeepBest(const EventAggregationBaseMaster* aggregation, int points, Ledger& ledger)
{
    const int before = PointsIn(aggregation->Id, Today(aggregation));
    if (points > before)
        Set(aggregation, before, points, ledger);
}

void EventBook::Set(const EventAggregationBaseMaster* aggregation, int before, int after, Ledger& ledger)
{
    // `paid` means that the player has got the reward for the final rank. If the player still gains points before the
    // results are out, this reward was paid too early, while the clock ran ahead. So `paid` is cleared, and the reward
    // is paid again after the results. The stored date of the results decides, even if an update has moved the event's
    // end.
    const int day = Today(aggregation);
    const auto [start, close, results] = TermOf(aggregation, day);
    _call.Store().Run(
        "INSERT INTO event_points (user, aggregation, turn, day, points, reached, starts, closes, results) "
        "VALUES (?, ?, ?, ?, ?, ?, ?, ?, ?) ON CONFLICT DO UPDATE SET points = excluded.points, "
        "reached = excluded.reached, paid = paid AND results <= excluded.reached",
        {_call.UserId(), aggregation->Id, _event->StartDate, day, after, _call.Now(), start, close, results});
    for (const EventPointRewardMaster* reward : EventPointRewardMaster::GetList()) {
        const bool isPassed = reward->AggregationPrimaryKey == aggregation->Id && before < reward->RequiredPoint
                              && reward->RequiredPoint <= after;
        if (isPassed && Enter(reward, day))
            ledger.Grant(reward->ToReward());
    }
}

bool EventBook::Enter(const EventPointRewardMaster* reward, int day) const
{
    return _call.Store().Run("INSERT OR IGNORE INTO event_rewards VALUES (?, ?, ?, ?)",
                             {_call.UserId(), _event->StartDate, day, reward->Id})
           > 0;
}

int EventBook::Points() const
{
    const auto* aggregation = _event->GetAggregation(EventAggregationType::MainAddPoint);
    return aggregation ? PointsIn(aggregation->Id, EventRank::MainNumber) : 0;
}

EventBook::Ranks EventBook::OwnRanks() const
{
    Ranks ranks;
    for (const EventAggregationBaseMaster* aggregation : Begun()) {
        const int day = Today(aggregation);
        const int points = PointsIn(aggregation->Id, day);
        if (points == 0)
            continue;
        const auto places = PlacesOf(_call, aggregation->Id, _event->StartDate, day, TermOf(aggregation, day));
        ranks[{aggregation->Id, day}] = {.Point = points, .Rank = RankOf(_call.UserId(), places)};
    }
    return ranks;
}

OrderedMap<int, int> EventBook::TakeShownPoints()
{
    OrderedMap<int, int> told;
    // A daily ranking has a row for each day. Only the latest day is returned, because each day begins at 0 points.
    for (const auto& [aggregation, points] : _call.Store().Select<int, int>(
             "SELECT aggregation, told FROM event_points WHERE user = ? AND turn = ? ORDER BY day",
             {_call.UserId(), _event->StartDate}))
        told[aggregation] = points;
    _call.Store().Run("UPDATE event_points SET told = points WHERE user = ? AND turn = ?",
                      {_call.UserId(), _event->StartDate});
    return told;
}

OrderedMap<std::tuple<int, int>, EventRankingInfo> EventBook::Rankings() const
{
    OrderedMap<std::tuple<int, int>, EventRankingInfo> rankings;
    for (const EventAggregationBaseMaster* aggregation : Begun()) {
        const int lastDay = Today(aggregation);
        for (int day = std::min(lastDay, 1); day <= lastDay; ++day)
            rankings[{aggregation->Id, day}] =
                ShowPlaces(_call, PlacesOf(_call, aggregation->Id, _event->StartDate, day, TermOf(aggregation, day)),
                           aggregation->Id);
    }
    return rankings;
}

void EventBook::PayLateRewards(Call& call)
{
    for (const EventMaster* event : EventMaster::GetList()) {
        if (!event->IsValidTerm())
            continue;
        for (const auto& [aggregationId, day, points] : call.Store().Select<int, int, int>(
                 "SELECT aggregation, day, points FROM event_points WHERE user = ? AND turn = ?",
                 {call.UserId(), event->StartDate}))
            for (const EventPointRewardMaster* reward : EventPointRewardMaster::GetList())
                if (reward->AggregationPrimaryKey == aggregationId && reward->RequiredPoint <= points
                    && EventBook(call, event).Enter(reward, day))
                    PresentBox(call).Put(reward->ToReward(), fmt::format("補發：「{}」已達到的點數報酬。", event->Name),
                                         call.Now());
    }
}

void EventBook::PayRankings(Call& call)
{
    for (const auto& [aggregationId, turn, day, start, close, results] :
         call.Store().Select<int, Date, int, Date, Date, Date>(
             "SELECT aggregation, turn, day, starts, closes, results FROM event_points WHERE user = ? AND paid = 0",
             {call.UserId()})) {
        const auto* aggregation = EventAggregationBaseMaster::GetOrDefault(aggregationId);
        if (!aggregation)
            continue;
        // If an update has moved the event's dates since the points were stored, the new dates apply. But if the event
        // now closes before this day of a daily ranking even begins, the stored dates apply.
        Term term{start, close, results};
        if (aggregation->Event()->StartDate == turn)
            if (const Term present = TermOf(aggregation, day); present.Start < present.Close)
                term = present;
        if (call.Now() < term.Results)
            continue;
        call.Store().Run("UPDATE event_points SET paid = 1, results = ? "
                         "WHERE user = ? AND aggregation = ? AND turn = ? AND day = ?",
                         {term.Results, call.UserId(), aggregationId, turn, day});
        const int rank = RankOf(call.UserId(), PlacesOf(call, aggregationId, turn, day, term));
        const std::string ofDay = day == EventRank::MainNumber ? "" : fmt::format("第 {} 天", day);
        for (const Reward& reward : EventRankingRewardMaster::GetRewards(aggregationId, rank))
            PresentBox(call).Put(reward,
                                 fmt::format("「{}」{}{}第 {} 名的報酬。", aggregation->Event()->Name, ofDay,
                                             aggregation->GetName(), rank),
                                 call.Now());
    }
}

EventBook::Term EventBook::TermOf(const EventAggregationBaseMaster* aggregation, int day)
{
    if (day == EventRank::MainNumber)
        return {aggregation->StartDate(), aggregation->ReceptionCloseDate(), aggregation->ResultAnnouncementDate()};
    const auto [start, end] = aggregation->Event()->GetDailyRankingDateTime(day);
    return {start, end, end.AddSeconds(1)};
}

std::vector<EventPlace> EventBook::PlacesOf(Call& call, int aggregationId, Date turn, int day, const Term& term)
{
    std::vector<EventPlace> players;
    for (const auto& [user, points, reached] : call.Store().Select<std::int64_t, int, Date>(
             "SELECT user, points, reached FROM event_points WHERE aggregation = ? AND turn = ? AND day = ?",
             {aggregationId, turn, day}))
        players.push_back({user, points, reached});
    const auto* setlist = EventMedleySetlistMaster::GetOrDefault(aggregationId);
    const Date until = std::min(call.Now(), term.Close);

    // The residents' points are made up from a seed, which is called `points` here. Daily rankings have the same seed
    // as the main ranking, so that a resident's daily points add up to the resident's points in the main ranking.
    // Rankings that count something else have a seed of their own.
    const auto* aggregation = EventAggregationBaseMaster::Get(aggregationId);
    const auto* main = aggregation->Event()->GetAggregation(EventAggregationType::MainAddPoint);
    const bool isOwnKind = !main || aggregation->AggregationType == EventAggregationType::EngineSpecific;
    const int points = isOwnKind ? aggregationId : main->Id;
    return RankWithResidents(std::move(players), [&](const Resident& resident) {
        return setlist ? BestOfResident(resident, *setlist, turn, points, until)
                       : PlaceOfResident(resident, turn, points, term.Start, until);
    });
}

// Returns the present day of a daily ranking, counted from 1, or its last day if the event has closed. Returns 0 for a
// ranking that is not daily.
int EventBook::Today(const EventAggregationBaseMaster* aggregation) const
{
    if (!IsOfDays(aggregation))
        return EventRank::MainNumber;
    const Date latest = std::min(_call.Now(), _event->ReceptionCloseDate);
    return std::min((latest.StartOfDay() - _event->StartDate.StartOfDay()).Days() + 1, _event->GetLastRankingDay());
}

// Returns the event's aggregations that have begun. The damage to a boss is left out, because RaidBook counts it.
std::vector<const EventAggregationBaseMaster*> EventBook::Begun() const
{
    return EventAggregationBaseMaster::Where([this](const EventAggregationBaseMaster* aggregation) {
        return aggregation->EventPrimaryKey == _event->Id && aggregation->StartDate() <= _call.Now()
               && !RaidBossMaster::GetOrDefault(aggregation->Id);
    });
}

int EventBook::PointsIn(int aggregationId, int day) const
{
    return _call.Store()
        .Find<int>("SELECT points FROM event_points WHERE user = ? AND aggregation = ? AND turn = ? AND day = ?",
                   {_call.UserId(), aggregationId, _event->StartDate, day})
        .value_or(0);
}

} // namespace Server
