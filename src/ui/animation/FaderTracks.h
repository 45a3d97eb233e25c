#pragma once

#include "core/Enum.h"
#include "engine/motion/timelines/TimelineTrack.h"

// Tells what happens to the scene behind the cover: for FadeIn the cover goes from opaque to transparent, for FadeOut
// from transparent to opaque.
enum class FaderFadeType { FadeIn = 0, FadeOut = 1 };

const EnumTable& DescribeEnum(FaderFadeType);

class FaderClip : public TimelineClip {
public:
    // Returns the alpha of the cover. At times before the clip, it is the alpha at the clip's start, and after the
    // clip, the alpha at its end.
    float AlphaAt(float time) const;

private:
    Setting<FaderFadeType> _fadeType{this, "_fadeType"};
};

// A timeline track that sets the alpha of a cover, which is a graphic in front of the scene. Of the track's clips, the
// one that started last sets the alpha.
class FaderTrack : public TimelineTrack {
protected:
    explicit FaderTrack(bool fadesSprites) : _fadesSprites(fadesSprites) {}

private:
    std::unique_ptr<TimelineClip> NewClip() const override { return std::make_unique<FaderClip>(); }
    void Mix(Node& bound, const TimelineMoment& moment) override;

    bool _fadesSprites;
};

// Fades a graphic of the interface, such as an Image. Has no effect on a Sprite.
class GraphicFaderTrack final : public FaderTrack {
public:
    GraphicFaderTrack() : FaderTrack(false) {}
};

// Fades a Sprite, which belongs to the world and not to the interface. Has no effect on other graphics.
class SpriteFaderTrack final : public FaderTrack {
public:
    SpriteFaderTrack() : FaderTrack(true) {}
};
