#include "server/events/EventKind.h"

#include "server/calls/Refusal.h"
#include "server/players/Ledger.h"
#include "server/progress/Progress.h"
#include "shared/services/LiveRecords.h"

namespace Server {

void EventLive::Drop(int stockId, int amount) const
{
    if (amount <= 0)
        return;
    const Shared::Objects::Reward reward{RewardCategory::Stock, stockId, amount};
    Finished.Gains.Grant(reward);
    Finished.Reply.Rewards.push_back({reward, Shared::Services::LiveDropRewardPlayType::Event});
}

namespace {

std::map<EventType, EventKind>& Kinds()
{
    static std::map<EventType, EventKind> kinds;
    return kinds;
}

} // namespace

EventKind::EventKind(EventType type, Show show, AfterLive afterLive, CheckStart checkStart)
    : StateOf(show), OnLive(afterLive), OnStart(checkStart)
{
    if (type != EventType::None)
        Kinds().emplace(type, *this);
}

const EventKind& EventKind::Of(const EventMaster* event)
{
    // EventMedleyData contains only points and ranks, so it also serves events for which no service has declared a
    // kind.
    using PointsOnly = Shared::Services::EventMedleyData;
    static const EventKind nothing(
        EventType::None, [](Call&, const EventMaster*) -> Data { return std::make_shared<PointsOnly>(); },
        [](Call&, const EventMaster*, const EventLive&) -> Data { return std::make_shared<PointsOnly>(); });
    const auto kind = Kinds().find(event->Type);
    return kind == Kinds().end() ? nothing : kind->second;
}

const EventMaster* RunningEvent(int eventId, EventType type)
{
    using enum Shared::Services::ApiStatusCode;
    const EventMaster* event = EventMaster::GetOrDefault(eventId);
    Require(event && (type == EventType::None || event->Type == type), BadRequest, "There is no such event");
    Require(event->IsValidTerm(), TermsNotValid);
    return event;
}

} // namespace Server
