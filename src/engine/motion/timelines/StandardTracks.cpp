// The kinds of track that the engine itself provides. They need no header, because timelines find them by their tags.

#include "core/Numbers.h"
#include "engine/motion/clips/ClipPose.h"
#include "engine/motion/clips/MotionFiles.h"
#include "engine/motion/timelines/TimelineTrack.h"

#include <algorithm>

namespace Engine {

namespace {

// Converts a time of the timeline into a time within one clip of a track. This time is 0 before the clip begins, and
// stays at the clip's end after it is over.
TimelineMoment MomentInside(const TimelineClip& clip, const TimelineMoment& moment, float duration, float speed = 1)
{
    const auto inside = [&](float time) { return Clamp(time - clip.Start(), 0.0f, duration) * speed; };
    return {inside(moment.time), inside(moment.previousTime), moment.isEnd || moment.time - clip.Start() >= duration};
}

// Plays animation clips on its node. After a clip has ended, its last pose stays. Before the first clip, the node
// already has the pose with which that clip begins.
class ClipTrack final : public TimelineTrack {
    struct Played : TimelineClip {
        float Duration() const override
        {
            const float given = TimelineClip::Duration();
            return given > 0 || !*clip || speed <= 0 ? given : (*clip)->length / speed;
        }

        Setting<std::shared_ptr<const Clip>> clip{this, "clip"};
        Setting<float> speed{this, "speed", 1};
    };

    std::unique_ptr<TimelineClip> NewClip() const override { return std::make_unique<Played>(); }

    void Mix(Node& bound, const TimelineMoment& moment) override
    {
        // Clips that are over are also applied, because they may have changed properties that the later clips do not
        // change.
        std::vector<const TimedCall*> events;
        for (const auto& each : Clips()) {
            const auto& played = static_cast<const Played&>(*each);
            if (!*played.clip || (played.Start() > moment.time && each != Clips().front()))
                continue;
            const Clip& clip = **played.clip;
            const TimelineMoment inside = MomentInside(played, moment, played.Duration(), played.speed);
            _pose.Add(bound, played.clip, clip.TimeInside(inside.time));
            _pose.NextLayer();
            if (inside.previousTime < inside.time)
                std::ranges::copy(clip.EventsPassed(inside.previousTime, inside.time, inside.isEnd),
                                  std::back_inserter(events));
        }
        _pose.Apply();
        for (const TimedCall* event : events) {
            if (bound.IsAlive())
                event->CallOn(bound);
        }
    }

    ClipPose _pose;
};

// The node is active only while one of the track's clips lasts.
class ActivityTrack final : public TimelineTrack {
    void Mix(Node& bound, const TimelineMoment& moment) override
    {
        constexpr float SameTime = 1e-4f;
        bound.SetActive(std::ranges::any_of(Clips(), [&moment](const auto& clip) {
            return clip->Start() <= moment.time && moment.time < clip->End() + (moment.isEnd ? SameTime : 0);
        }));
    }
};

class FadeTrack final : public TimelineTrack {
    struct Fade : TimelineClip {
        Setting<float> from{this, "from", 0};
        Setting<float> to{this, "to", 1};
        Setting<Ease> ease{this, "ease", Ease::Linear};
    };

    std::unique_ptr<TimelineClip> NewClip() const override { return std::make_unique<Fade>(); }

    void Mix(Node& bound, const TimelineMoment& moment) override
    {
        const Fade* fade = ClipAt<Fade>(moment.time);
        if (!fade)
            return;
        if (!_alpha.setNumbers)
            _alpha = ClipProperty::Of(bound, "alpha");
        _alpha.setNumbers({LerpUnclamped(fade->from, fade->to, Eased(fade->ease, fade->ProgressAt(moment.time)))});
    }

    ClipProperty _alpha;
};

// Calls an operation of its node at the start of each clip.
class SignalTrack final : public TimelineTrack {
    struct Signal : TimelineClip {
        Setting<std::string> operation{this, "call"};
        Setting<std::string> value{this, "value"};
    };

    std::unique_ptr<TimelineClip> NewClip() const override { return std::make_unique<Signal>(); }

    void Mix(Node& bound, const TimelineMoment& moment) override
    {
        for (const auto& each : Clips()) {
            const auto& signal = static_cast<const Signal&>(*each);
            if (moment.HasPassed(signal.Start()) && bound.IsAlive())
                TimedCall{signal.Start(), signal.operation, signal.value, signal.source}.CallOn(bound);
        }
    }
};

const TrackKind<ClipTrack> clipTracks("ClipTrack");
const TrackKind<ActivityTrack> activityTracks("ActivityTrack");
const TrackKind<FadeTrack> fadeTracks("FadeTrack");
const TrackKind<SignalTrack> signalTracks("SignalTrack");

} // namespace

} // namespace Engine
