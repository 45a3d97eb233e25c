#pragma once

#include "core/Enum.h"
#include "engine/motion/timelines/TimelineTrack.h"

// The direction of a fade, as seen from the scene behind the cover. With FadeIn, the cover becomes transparent and the
// scene appears. With FadeOut, the cover becomes opaque.
enum class FaderFadeType { FadeIn = 0, FadeOut = 1 };

const EnumTable& DescribeEnum(FaderFadeType);

class FaderClip : public TimelineClip {
public:
    // Returns the alpha of the cover. Before the clip, this is the alpha at its start; after the clip, the alpha at its
    // end.
    float AlphaAt(float time) const;

private:
    Setting<FaderFadeType> _fadeType{this, "_fadeType"};
};

// A timeline track that fades a cover, which is a graphic in front of the scene. If several clips of the track have
// started, the latest one sets the alpha.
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
