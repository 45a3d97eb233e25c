#include "shared/api/IEventService.h"

#include "server/calls/Routes.h"
#include "server/events/EventBook.h"
#include "server/events/EventKind.h"
#include "server/players/Ledger.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

EventInfo GetInfo(Call& call, int eventId)
{
    const EventMaster* event = RunningEvent(eventId);
    Ledger ledger(call);
    EventBook book(call, event);
    book.GrantWelcomeItems(ledger);
    EventBook::PayRankings(call);

    EventInfo info{.EventData = EventKind::Of(event).StateOf(call, event), .AffectedStocks = ledger.Changes()->Stocks};
    info.EventData->Ranks = book.OwnRanks();
    info.LastRewardRequiredPoints = book.TakeShownPoints();
    return info;
}

// Refuses the call while the event's points are being counted, because the ranks are not known then.
OrderedMap<std::tuple<int, int>, EventRankingInfo> GetRankings(Call& call, int eventId)
{
    const EventMaster* event = RunningEvent(eventId);
    Require(!event->IsCountingTerm(), ApiStatusCode::TermsNotValid);
    return EventBook(call, event).Rankings();
}

// For the console command `veteran`: gives the player some event points, and so a place in the ranking.
void GiveVeteranEventPoints(Call& call)
{
    constexpr int SomePoints = 4200;
    const EventMaster* event = EventMaster::GetWithinAggregation();
    if (!event)
        return;
    Ledger ledger(call);
    EventBook book(call, event);
    book.AddPoints(SomePoints, ledger);
    book.TakeShownPoints();
    if (event->StockId > 0)
        ledger.GrantStock(event->StockId, SomePoints / 10);
}

const Service service([](Routes& routes) {
    routes.On(IEventService::GetInfoAsync, GetInfo);
    routes.On(IEventService::GetRankingsAsync, GetRankings);
    routes.ForVeterans(GiveVeteranEventPoints);
});

} // namespace

} // namespace Server
