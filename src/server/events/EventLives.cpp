// Gives players event points for their lives. The number of points depends on the result of the live and on the cards
// in the deck.

#include "master/events/EventAggregationMaster.h"
#include "master/events/EventBonusMasters.h"
#include "server/calls/Routes.h"
#include "server/events/EventBook.h"
#include "server/events/EventKind.h"
#include "server/lives/Play.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "shared/Player.h"
#include "shared/logic/EventBonus.h"

namespace Server {

using namespace Shared::Objects;
using namespace Shared::Services;

namespace {

// Whether the live has cost neither stamina nor event items, and so could be repeated without end. Returns false for
// the lives of a tour: they cost nothing either, but players can only clear a limited number of them in a game day.
bool IsFree(const Play& play)
{
    return play.Multiplier() == 0 && play.Kind != PlayKind::Quest;
}

// Whether the player gets event points for the live. Of the lives for which IsFree() returns true, only rehearsals
// bring points, and only after the tutorial.
bool Counts(const Play& play)
{
    const bool isRehearsal = play.Kind != PlayKind::Tower && !play.IsLesson()
                             && TutorialPhaseExtensions::IsMainTutorialEnded(Player::Data->TutorialPhase);
    return !IsFree(play) || isRehearsal;
}

// Whether the event gives points for the live. A live that began before the event closed still gets points until the
// ranks are fixed.
bool Takes(const EventMaster* event, const Play& play, Date now)
{
    const auto isOpen = [event](Date at) { return event->StartDate <= at && at <= event->ReceptionCloseDate; };
    return isOpen(now) || (isOpen(play.Started) && now < event->RankFixStartDate);
}

// Returns the event to which the played raid boss or set list belongs. If the live has neither, returns the running
// event. Returns null if this event gives no points for the live.
const EventMaster* EventOf(const Play& play, Date now)
{
    const auto* target = EventAggregationBaseMaster::GetOrDefault(play.EventAggregationId);
    return EventMaster::LastOrDefault([&](const EventMaster* event) {
        return Takes(event, play, now) && (!target || target->EventPrimaryKey == event->Id);
    });
}

std::vector<EventPointDetail> PointsOfPlaying(const Progress::LiveFinished& live)
{
    constexpr int ForPlaying = 60;
    constexpr int ForTrying = 20;
    constexpr int PerRank = 20;
    constexpr int PerRankOfRoom = 10;
    constexpr int ForWinning = 40;
    constexpr int LessPerPlace = 10;
    const bool isCleared = live.Clear != ClearRank::NotClear;
    const int rank = std::to_underlying(live.Rank);
    std::vector<EventPointDetail> details{{isCleared ? "完成演出" : "參加演出", isCleared ? ForPlaying : ForTrying}};
    if (isCleared && rank > 0)
        details.push_back({"分數評價", rank * PerRank, rank});
    if (live.Room && live.Room->BattlePlace > 0)
        details.push_back({fmt::format("對戰第 {} 名", live.Room->BattlePlace),
                           ForWinning - (live.Room->BattlePlace - 1) * LessPerPlace});
    else if (const int roomRank = live.Room ? std::to_underlying(live.Room->Rank) : 0; roomRank > 0)
        details.push_back({"全員評價", roomRank * PerRankOfRoom, roomRank});
    return details;
}

// Returns the bonus points for one of the deck's parameters. The event chooses the parameter and the rate. With a rate
// of 10, a parameter of 10,000 brings 10 points.
int PointsOfParameter(int eventId, const Play& play)
{
    constexpr int ParameterPerRate = 10'000;
    const auto* bonus = EventSpecificBonusMaster::GetOrDefault(eventId);
    if (!bonus || bonus->EventPointParameterBonusRate == 0 || play.DeckParameters.empty())
        return 0;
    const std::int64_t parameter = play.DeckParameters.at(bonus->EventPointParameterBonusId);
    return static_cast<int>(parameter * bonus->EventPointParameterBonusRate / ParameterPerRate);
}

// Reduces the points of a rehearsal to a tenth. Rehearsals are free, and players can play as many as they like, so they
// must not decide a ranking.
void ReduceForRehearsal(EventResponse& response)
{
    constexpr int Share = 10;
    for (EventPointDetail& detail : response.PointDetails)
        detail.Point = std::max(detail.Point / Share, 1);
    response.ParameterBonusPoint /= Share;
}

// Adds up the points in the same steps as the client's result page, so that server and client get the same sum.
int Total(const EventResponse& response, const LiveResult& result, bool hasOwnDeck)
{
    int points = 0;
    for (const EventPointDetail& detail : response.PointDetails)
        points += detail.Point;
    if (hasOwnDeck) {
        points += response.ParameterBonusPoint;
        points += Shared::Logic::PercentOf(points, Shared::Logic::CardBonusPercentOf(response.EventId, result.Cards));
    }
    return points * std::max(result.BoostMultiplier, 1);
}

void CountLive(Call& call, const Progress::LiveFinished& live)
{
    const EventMaster* event = Counts(live.Played) ? EventOf(live.Played, call.Now()) : nullptr;
    if (!event)
        return;
    const bool hasOwnDeck = live.Played.Kind != PlayKind::Quest;
    EventResponse response{.EventId = event->Id, .PointDetails = PointsOfPlaying(live)};
    if (hasOwnDeck)
        response.ParameterBonusPoint = PointsOfParameter(event->Id, live.Played);
    const bool isRehearsal = IsFree(live.Played);
    if (isRehearsal)
        ReduceForRehearsal(response);

    EventBook book(call, event);
    book.GrantWelcomeItems(live.Gains); // needed if the player has not opened the home screen since the event began
    const int points = Total(response, live.Reply, hasOwnDeck);
    book.AddPoints(points, live.Gains);
    response.EventData = EventKind::Of(event).OnLive(call, event,
                                                     {.Finished = live,
                                                      .Points = points,
                                                      .BoostMultiplier = std::max(live.Reply.BoostMultiplier, 1),
                                                      .IsRehearsal = isRehearsal});
    response.EventData->Ranks = book.OwnRanks();
    response.LastRewardRequiredPoints = book.TakeShownPoints();
    live.Reply.EventData.push_back(std::move(response));
    call.Report(Progress::EventPointsGained{event->Id, points});
}

const Service service([](Routes& routes) { routes.OnProgress<Progress::LiveFinished>(CountLive); });

} // namespace

} // namespace Server
