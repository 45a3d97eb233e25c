#include "shared/api/IEventService.h"

#include "server/calls/Routes.h"
#include "server/events/EventBook.h"
#include "server/events/EventKind.h"
#include "server/players/Ledger.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// The turns of the events that the player has looked at.
struct EventVisits {
    OrderedMap<int, Date> Turns;                   // by event id: the last one
    OrderedMap<int, std::vector<Date>> OtherTurns; // also later ones, if the clock once ran ahead

    static const RecordTable<EventVisits>& Describe()
    {
        static const RecordTable<EventVisits> table{
            "EventVisits", {0, "Turns", &EventVisits::Turns}, {1, "OtherTurns", &EventVisits::OtherTurns}};
        return table;
    }
};

// Whoever comes for the first time in a turn is given something to begin with.
void Welcome(Call& call, const EventMaster* event, Ledger& ledger)
{
    auto& visits = call.Record<EventVisits>();
    const Date last = std::exchange(visits.Turns[event->Id], event->StartDate);
    std::vector<Date>& others = visits.OtherTurns[event->Id];
    if (last == event->StartDate)
        return;
    others.push_back(last);
    if (std::erase(others, event->StartDate) == 0 && event->EntryBonusStockAmount > 0)
        ledger.GrantStock(event->StockId, event->EntryBonusStockAmount);
}

EventInfo GetInfo(Call& call, int eventId)
{
    const EventMaster* event = RunningEvent(eventId);
    Ledger ledger(call);
    Welcome(call, event, ledger);
    EventBook::PayRankings(call);

    EventBook book(call, event);
    EventInfo info{.EventData = EventKind::Of(event).StateOf(call, event), .AffectedStocks = ledger.Changes()->Stocks};
    info.EventData->Ranks = book.OwnRanks();
    info.LastRewardRequiredPoints = book.TellRewards();
    return info;
}

// Nobody knows the ranks while the points are counted.
OrderedMap<std::tuple<int, int>, EventRankingInfo> GetRankings(Call& call, int eventId)
{
    const EventMaster* event = RunningEvent(eventId);
    Require(!event->IsCountingTerm(), ApiStatusCode::TermsNotValid);
    return EventBook(call, event).Rankings();
}

// Who has played for months has some points, and a place among the others.
void PlayForAWhile(Call& call)
{
    constexpr int SomePoints = 4200;
    const EventMaster* event = EventMaster::GetWithinAggregation();
    if (!event)
        return;
    Ledger ledger(call);
    EventBook book(call, event);
    book.AddPoints(SomePoints, ledger);
    book.TellRewards();
    if (event->StockId > 0)
        ledger.GrantStock(event->StockId, SomePoints / 10);
}

const Service service([](Routes& routes) {
    routes.On(IEventService::GetInfoAsync, GetInfo);
    routes.On(IEventService::GetRankingsAsync, GetRankings);
    routes.ForVeterans(PlayForAWhile);
});

} // namespace

} // namespace Server
