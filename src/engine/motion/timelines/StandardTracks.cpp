// The kinds of track that the engine brings. Timelines know them by their tags only.

#include "core/Numbers.h"
#include "engine/motion/clips/ClipPose.h"
#include "engine/motion/clips/MotionFiles.h"
#include "engine/motion/timelines/TimelineTrack.h"

#include <algorithm>

namespace Engine {

namespace {

// The same moment on the clock of something that plays inside a clip of a track, and stands still outside.
TimelineMoment MomentInside(const TimelineClip& clip, const TimelineMoment& moment, float duration, float speed = 1)
{
    const auto inside = [&](float time) { return Clamp(time - clip.Start(), 0.0f, duration) * speed; };
    return {inside(moment.time), inside(moment.before), moment.isEnd || moment.time - clip.Start() >= duration};
}

// Plays clips on its node. Outside of them the nearest pose holds.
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
        // Those that are over come too, for a later one may not move all that they did.
        std::vector<const TimedCall*> events;
        for (const auto& each : Clips()) {
            const auto& played = static_cast<const Played&>(*each);
            if (!*played.clip || (played.Start() > moment.time && each != Clips().front()))
                continue;
            const Clip& clip = **played.clip;
            const TimelineMoment inside = MomentInside(played, moment, played.Duration(), played.speed);
            _pose.Add(bound, played.clip, clip.TimeInside(inside.time));
            _pose.NextLayer();
            if (inside.before < inside.time)
                std::ranges::copy(clip.EventsPassed(inside.before, inside.time, inside.isEnd),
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

// Its node is active only within its clips.
class ActivityTrack final : public TimelineTrack {
    void Mix(Node& bound, const TimelineMoment& moment) override
    {
        constexpr float SameTime = 1e-4f;
        bound.SetActive(std::ranges::any_of(Clips(), [&moment](const auto& clip) {
            return clip->Start() <= moment.time && moment.time < clip->End() + (moment.isEnd ? SameTime : 0);
        }));
    }
};

// Fades the alpha of its node.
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
        _alpha.setNumbers({LerpFree(fade->from, fade->to, Eased(fade->ease, fade->ProgressAt(moment.time)))});
    }

    ClipProperty _alpha;
};

// Calls operations of its node.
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
