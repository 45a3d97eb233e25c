#pragma once

#include "engine/layout/XmlElement.h"
#include "engine/scene/Node.h"

#include <memory>
#include <string_view>
#include <vector>

namespace Engine {

// What a timeline player tells its tracks in each frame.
struct TimelineMoment {
    // Whether playing has just come over that time. It has not when the player's time was set past it.
    bool HasPassed(float at) const { return before <= at && (at < time || (isEnd && at == time && before < time)); }

    float time = 0;
    float before = 0; // The same as `time` when it has not been played to.
    bool isEnd = false;
};

// A stretch of time on a track. Its settings are the attributes of its element.
class TimelineClip : public FieldHolder {
public:
    float Start() const { return _start; }
    virtual float Duration() const { return _duration; }
    float End() const { return Start() + Duration(); }

    // Below 0 before it, 1 and above behind it; one without duration is over as soon as it has begun.
    float ProgressAt(float time) const;

    SourceLine source;

private:
    Setting<float> _start{this, "at"};
    Setting<float> _duration{this, "length"};
};

// One track of a timeline, bound to one node. A kind of track says what its clips are and mixes them.
// Each player has tracks of its own, so they may keep state.
class TimelineTrack : public FieldHolder {
public:
    // By the tag of the element, with its settings and clips. Throws LayoutError.
    static std::unique_ptr<TimelineTrack> Read(const XmlElement& element);

    const std::string& Name() const { return _name; }
    float End() const;

    void SetMuted(bool isMuted) { _isMuted = isMuted; }

    // Finds its node below the player's the first time, and logs when there is none.
    void Show(Node& root, const TimelineMoment& moment);

protected:
    virtual std::unique_ptr<TimelineClip> NewClip() const { return std::make_unique<TimelineClip>(); }

    // Called in every frame, so setting the player's time is enough to jump.
    virtual void Mix(Node& bound, const TimelineMoment& moment) = 0;

    // By start.
    const std::vector<std::unique_ptr<TimelineClip>>& Clips() const { return _clips; }

    // The one that started last, else the first; null without clips.
    template <class Kind = TimelineClip> const Kind* ClipAt(float time) const
    {
        return static_cast<const Kind*>(LatestClip(time));
    }

private:
    const TimelineClip* LatestClip(float time) const;

    Setting<std::string> _name{this, "name"};
    Setting<std::string> _target{this, "target"};
    Setting<bool> _isMuted{this, "muted"};

    std::vector<std::unique_ptr<TimelineClip>> _clips;
    SourceLine _source;
    Ref<Node> _bound;
    bool _hasLookedForNode = false;
};

namespace Detail {
void RegisterTrackKind(std::string_view tag, std::unique_ptr<TimelineTrack> (*create)());
}

// Makes a kind of track known to timelines, in its source file:
//     const TrackKind<GraphicFaderTrack> kind("GraphicFaderTrack");
template <class Track> struct TrackKind {
    explicit TrackKind(std::string_view tag)
    {
        Detail::RegisterTrackKind(tag, []() -> std::unique_ptr<TimelineTrack> { return std::make_unique<Track>(); });
    }
};

} // namespace Engine
