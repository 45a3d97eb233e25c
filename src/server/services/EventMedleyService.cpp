#include "master/events/EventBonusMasters.h"
#include "server/calls/Routes.h"
#include "server/events/EventBook.h"
#include "server/events/EventKind.h"
#include "server/lives/Play.h"
#include "server/lives/SongsOf.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "shared/api/IEventMedleyService.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

SetlistRankingData GetSetlistRankings(Call& call, int eventId)
{
    const EventBook book(call, RunningEvent(eventId, EventType::Medley));
    SetlistRankingData data{.EventPoint = book.Points()};
    for (const auto& [key, rank] : book.OwnRanks())
        if (EventMedleySetlistMaster::GetOrDefault(std::get<0>(key)))
            data.Ranks[std::get<0>(key)] = rank;
    return data;
}

EventKind::Data ShowNothing(Call&, const EventMaster*)
{
    return std::make_shared<EventMedleyData>();
}

// A live with one of the event's set lists counts for this set list's ranking, if it is the player's best score there.
// A live without such a set list brings tickets, which are the price for playing the set lists. Rehearsals do neither.
EventKind::Data KeepBestScore(Call& call, const EventMaster* event, const EventLive& live)
{
    constexpr int PointsPerTicket = 10;
    if (live.IsRehearsal)
        return ShowNothing(call, event);
    if (const auto* setlist = EventMedleySetlistMaster::GetOrDefault(live.Finished.Played.EventAggregationId))
        EventBook(call, event).KeepBest(setlist->Aggregation(), live.Finished.Score.Score, live.Finished.Gains);
    else
        live.Drop(event->StockId, live.Points / PointsPerTicket);
    return std::make_shared<EventMedleyData>();
}

void CheckSetlist(Call& call, const EventAggregationBaseMaster* aggregation, const LiveStartRequest& request)
{
    const auto* setlist = EventMedleySetlistMaster::GetOrDefault(aggregation->Id);
    Require(setlist != nullptr, ApiStatusCode::BadRequest, "There is no such set list");
    Require(setlist->IsValidTerm(), ApiStatusCode::TermsNotValid);
    Require(EventBook(call, aggregation->Event()).Points() >= setlist->RequiredPoint,
            ApiStatusCode::ConditionNotSatisfied);
    Require(SongsOf(request.ChartIds) == setlist->MusicIds, ApiStatusCode::BadRequest,
            "These are not the set list's songs");
}

const EventKind medley(EventType::Medley, ShowNothing, KeepBestScore, CheckSetlist);

const Service service([](Routes& routes) {
    routes.On(IEventMedleyService::GetSetlistRankingsAsync, GetSetlistRankings);
});

} // namespace

} // namespace Server
