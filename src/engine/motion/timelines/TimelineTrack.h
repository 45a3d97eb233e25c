#pragma once

#include "engine/layout/XmlElement.h"
#include "engine/scene/Node.h"

#include <memory>
#include <string_view>
#include <vector>

namespace Engine {

// The time that a TimelinePlayer gives to its tracks in each frame.
struct TimelineMoment {
    // Whether playing has passed the time `at` in this frame. False when SetTime() has skipped it.
    bool HasPassed(float at) const
    {
        return previousTime <= at && (at < time || (isEnd && at == time && previousTime < time));
    }

    float time = 0;
    float previousTime = 0; // the start of what was played in this frame; equal to `time` when nothing was played
    bool isEnd = false;
};

// A span of time on a track. Its settings are the attributes of its element in the timeline's file.
class TimelineClip : public FieldHolder {
public:
    float Start() const { return _start; }
    virtual float Duration() const { return _duration; }
    float End() const { return Start() + Duration(); }

    // How much of the clip has been played: 0 at its start, 1 at its end. The result is below 0 before the clip, and
    // above 1 after it. For a clip without duration, it jumps from -1 to 1 at the start.
    float ProgressAt(float time) const;

    SourceLine source;

private:
    Setting<float> _start{this, "at"};
    Setting<float> _duration{this, "length"};
};

// One track of a timeline, which acts on one node. Each derived class is a kind of track: it defines what its clips
// contain, and what they do to the node. Each TimelinePlayer creates its own track objects, so a track may keep state.
class TimelineTrack : public FieldHolder {
public:
    // Creates a track of the kind that the element's tag names, with its settings and clips. Throws LayoutError.
    static std::unique_ptr<TimelineTrack> Read(const XmlElement& element);

    const std::string& Name() const { return _name; }
    float End() const;

    void SetMuted(bool isMuted) { _isMuted = isMuted; }

    // Applies the track at this moment. The first call looks for the track's node below `root`, which is the node of
    // the TimelinePlayer, and logs an error when there is none.
    void Show(Node& root, const TimelineMoment& moment);

protected:
    virtual std::unique_ptr<TimelineClip> NewClip() const { return std::make_unique<TimelineClip>(); }

    // Applies the clips to the node. Called in every frame while the TimelinePlayer is playing or paused, so that
    // SetTime() changes what is shown even during a pause.
    virtual void Mix(Node& bound, const TimelineMoment& moment) = 0;

    // The clips of the track, sorted by start.
    const std::vector<std::unique_ptr<TimelineClip>>& Clips() const { return _clips; }

    // Returns the latest clip that starts at or before `time`, even if the clip has already ended. If `time` is before
    // the first clip, returns the first clip. Returns null when the track has no clips.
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

// Registers a kind of track, so that timelines can use it. Written in the source file of that kind:
//
//     const TrackKind<GraphicFaderTrack> kind("GraphicFaderTrack");
template <class Track> struct TrackKind {
    explicit TrackKind(std::string_view tag)
    {
        Detail::RegisterTrackKind(tag, []() -> std::unique_ptr<TimelineTrack> { return std::make_unique<Track>(); });
    }
};

} // namespace Engine
