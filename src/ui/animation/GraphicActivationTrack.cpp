#include "ui/animation/GraphicActivationTrack.h"

#include "engine/graphics/world/Sprite.h"

namespace {

const TrackKind<GraphicActivationTrack> kind("GraphicActivationTrack");

} // namespace

void GraphicActivationTrack::Mix(Node& bound, const TimelineMoment& moment)
{
    const Ref<Graphic> graphic = bound.Get<Graphic>();
    if (!graphic || graphic.As<Sprite>())
        return;
    graphic->SetEnabled(std::ranges::any_of(Clips(), [&moment](const auto& clip) {
        const float progress = clip->ProgressAt(moment.time);
        return progress >= 0 && progress < 1;
    }));
}
