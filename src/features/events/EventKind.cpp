#include "features/events/EventKind.h"

#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/widgets/Button.h"
#include "features/events/EventTermFilters.h"
#include "master/events/EventMaster.h"

#include <map>

namespace {

std::map<EventType, const EventKind*>& Kinds()
{
    static std::map<EventType, const EventKind*> kinds;
    return kinds;
}

} // namespace

EventKind::EventKind(EventType type)
{
    Kinds()[type] = this;
}

const EventKind& EventKind::Of(const EventMaster* event)
{
    struct PointsOnly : EventKind {};
    static const PointsOnly pointsOnly;
    const auto kind = Kinds().find(event->Type);
    return kind == Kinds().end() ? pointsOnly : *kind->second;
}

bool EventKind::IsOpen(const EventMaster* event) const
{
    return event->IsOpeningTerm();
}

Task<> EventKind::SetUpLiveButtonsAsync(const EventMaster* event, Ref<Node> buttons) const
{
    bool isMulti = false;
    for (const Ref<Button>& button : buttons->FindAll<Button>()) {
        EventMasterExtensions::PointAggregateTermFilter(SoundExtensions::AddSE(button->OnClick), event)
            .Subscribe(button.Get(), [this, event, isMulti] { OpenLives(event, isMulti); });
        isMulti = true;
    }
    return {};
}

void EventKind::OpenLives(const EventMaster*, bool) const
{
    SceneLink::Open(LinkItems("SingleMusicSelect"));
}
