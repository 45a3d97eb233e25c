#include "features/events/EventKind.h"
#include "features/events/poker/EventPokerModule.h"
#include "live/result/event/LiveResultEventPokerModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventPokerData;

namespace {

class PokerEvent : public EventKind {
public:
    PokerEvent() : EventKind(EventType::Poker) {}

    Task<> SetUpTopAsync(Top top) const override
    {
        return AddToTopAsync<EventPokerModule>(top, As<EventPokerData>(top.Info.EventData), top.Event, top.Buttons,
                                               top.Info);
    }

    Task<> ShowResultAsync(Result result) const override
    {
        return AddAsync<LiveResultEventPokerModule>(result.Event, As<EventPokerData>(result.Data), result.IsSeen());
    }
};

const PokerEvent poker;

} // namespace
