#include "features/events/EventKind.h"
#include "features/events/medley/EventMedleyButtons.h"
#include "features/events/medley/EventMedleyModule.h"
#include "master/events/EventMaster.h"

namespace {

class MedleyEvent : public EventKind {
public:
    MedleyEvent() : EventKind(EventType::Medley) {}

    Task<> SetUpTopAsync(Top top) const override { return AddToTopAsync<EventMedleyModule>(top, top.Event); }

    // A medley event has buttons of its own, because they also show what a live costs.
    Task<> SetUpLiveButtonsAsync(const EventMaster* event, Ref<Node> buttons) const override
    {
        return buttons->Get<EventMedleyButtons>()->RenderAsync(event);
    }
};

const MedleyEvent medley;

} // namespace
