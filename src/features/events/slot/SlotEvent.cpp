#include "features/events/EventKind.h"
#include "features/events/slot/EventSlotModule.h"
#include "framework/input/InputBlockController.h"
#include "live/result/event/LiveResultEventSlotModule.h"
#include "master/events/EventMaster.h"

using Shared::Services::EventSlotData;

namespace {

// `loading` loads the slot event's part of the results screen. Input is blocked until `loading` has ended. After that,
// LiveResultEventSlotModule blocks input itself while its numbers count up.
Task<> BlockingInput(Task<> loading)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await loading;
}

class SlotEvent : public EventKind {
public:
    SlotEvent() : EventKind(EventType::Slot) {}

    // This event stays open until its very end, because the player can still spend coins on the slot machine.
    bool IsOpen(const EventMaster* event) const override { return event->IsValidTerm(); }

    Task<> SetUpTopAsync(Top top) const override
    {
        return AddToTopAsync<EventSlotModule>(top, As<EventSlotData>(top.Info.EventData), top.Event);
    }

    Task<> ShowResultAsync(Result result) const override
    {
        return BlockingInput(AddAsync<LiveResultEventSlotModule>(result.Event, As<EventSlotData>(result.Data),
                                                                 result.Live, result.StepSeconds));
    }
};

const SlotEvent slot;

} // namespace
