#include "features/events/EventKind.h"

#include "app/links/LinkTargets.h"
#include "assets/sound/SoundExtensions.h"
#include "engine/widgets/Button.h"
#include "features/events/EventTermFilters.h"
#include "master/events/EventMaster.h"

#include <map>

namespace {

struct KindList {
    std::map<EventType, const EventKind*> ByType;
    std::map<std::type_index, const EventKind*> ByData;
};

KindList& Kinds()
{
    static KindList kinds;
    return kinds;
}

template <class Key> const EventKind& Find(const std::map<Key, const EventKind*>& kinds, const Key& key)
{
    struct PointsAlone : EventKind {};
    static const PointsAlone pointsAlone;
    const auto kind = kinds.find(key);
    return kind == kinds.end() ? pointsAlone : *kind->second;
}

} // namespace

EventKind::EventKind(EventType type, std::type_index data)
{
    Kinds().ByType[type] = this;
    Kinds().ByData[data] = this;
}

const EventKind& EventKind::Of(const EventMaster* event)
{
    return Find(Kinds().ByType, event->Type);
}

const EventKind& EventKind::Of(const Data& data)
{
    const auto* sent = data.get();
    return Find(Kinds().ByData, std::type_index(sent ? typeid(*sent) : typeid(void)));
}

bool EventKind::IsOpen(const EventMaster* event) const
{
    return event->IsOpeningTerm();
}

Task<> EventKind::OfferLivesAsync(const EventMaster* event, Ref<Node> buttons) const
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
