#pragma once

#include "core/Enum.h"
#include "engine/motion/timelines/TimelineTrack.h"

// Told from the scene's side: fading it in takes its cover from opaque to transparent.
enum class FaderFadeType { FadeIn = 0, FadeOut = 1 };

const EnumTable& DescribeEnum(FaderFadeType);

class FaderClip : public TimelineClip {
public:
    // Before the clip its start value holds, behind it its end value.
    float AlphaAt(float time) const;

private:
    Setting<FaderFadeType> _fadeType{this, "_fadeType"};
};

// A timeline track that sets the alpha of a cover. Of its clips, the one that started last counts.
class FaderTrack : public TimelineTrack {
protected:
    explicit FaderTrack(bool fadesSprites) : _fadesSprites(fadesSprites) {}

private:
    std::unique_ptr<TimelineClip> NewClip() const override { return std::make_unique<FaderClip>(); }
    void Mix(Node& bound, const TimelineMoment& moment) override;

    bool _fadesSprites;
};

// For a graphic of the interface.
class GraphicFaderTrack final : public FaderTrack {
public:
    GraphicFaderTrack() : FaderTrack(false) {}
};

// For a sprite of the world.
class SpriteFaderTrack final : public FaderTrack {
public:
    SpriteFaderTrack() : FaderTrack(true) {}
};
