#include "features/events/EventKind.h"
#include "features/events/slot/EventSlotModule.h"
#include "framework/input/InputBlockController.h"
#include "live/result/event/LiveResultEventSlotModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventSlotData;

namespace {

// Until the module counts, which blocks by itself.
Task<> BlockingInput(Task<> loading)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await loading;
}

class SlotEvent : public EventKind {
public:
    SlotEvent() : EventKind(EventType::Slot, typeid(EventSlotData)) {}

    // What has been won can be spent on the slot machine until the very end.
    bool IsOpen(const EventMaster* event) const override { return event->IsValidTerm(); }

    Task<> JoinTopAsync(const EventMaster* event, Shared::Services::EventInfo info,
                        Ref<EventCommonButtonsView>) const override
    {
        return AddAsync<EventSlotModule>(std::static_pointer_cast<EventSlotData>(info.EventData), event);
    }

    Task<> JoinResultAsync(const EventMaster* event, Data data, std::shared_ptr<const LiveResultData> result,
                           float duration) const override
    {
        return BlockingInput(AddAsync<LiveResultEventSlotModule>(event, std::static_pointer_cast<EventSlotData>(data),
                                                                 result, duration));
    }
};

const SlotEvent slot;

} // namespace
