#include "ui/animation/FaderTracks.h"

#include "core/Numbers.h"
#include "engine/graphics/world/Sprite.h"

namespace {

const TrackKind<GraphicFaderTrack> graphicFaders("GraphicFaderTrack");
const TrackKind<SpriteFaderTrack> spriteFaders("SpriteFaderTrack");

} // namespace

const EnumTable& DescribeEnum(FaderFadeType)
{
    static const EnumTable table{{FaderFadeType::FadeIn, "FadeIn"}, {FaderFadeType::FadeOut, "FadeOut"}};
    return table;
}

float FaderClip::AlphaAt(float time) const
{
    switch (*_fadeType) {
    case FaderFadeType::FadeIn:
        return Lerp(1, 0, ProgressAt(time));
    case FaderFadeType::FadeOut:
        return Lerp(0, 1, ProgressAt(time));
    }
    return 0;
}

void FaderTrack::Mix(Node& bound, const TimelineMoment& moment)
{
    const Ref<Graphic> cover = bound.Get<Graphic>();
    const auto* clip = ClipAt<FaderClip>(moment.time);
    if (cover && clip && static_cast<bool>(cover.As<Sprite>()) == _fadesSprites)
        cover->SetAlpha(clip->AlphaAt(moment.time));
}
