#include "features/events/EventKind.h"
#include "features/events/poker/EventPokerModule.h"
#include "live/result/event/LiveResultEventPokerModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventPokerData;

namespace {

class PokerEvent : public EventKind {
public:
    PokerEvent() : EventKind(EventType::Poker, typeid(EventPokerData)) {}

    Task<> JoinTopAsync(const EventMaster* event, Shared::Services::EventInfo info,
                        Ref<EventCommonButtonsView> buttons) const override
    {
        return AddAsync<EventPokerModule>(std::static_pointer_cast<EventPokerData>(info.EventData), event, buttons,
                                          info);
    }

    Task<> JoinResultAsync(const EventMaster* event, Data data, std::shared_ptr<const LiveResultData>,
                           float) const override
    {
        return AddAsync<LiveResultEventPokerModule>(event, std::static_pointer_cast<EventPokerData>(data));
    }
};

const PokerEvent poker;

} // namespace
