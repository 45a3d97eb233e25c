#pragma once

#include "engine/motion/timelines/TimelineTrack.h"
#include "engine/streams/Event.h"

namespace Engine {

// Plays all tracks of a timeline together, in game time. Stops when the node becomes inactive. In a layout:
//
//     <TimelinePlayer timeline="Gacha.Reveal"/>
class TimelinePlayer : public Component {
public:
    // Raised when the timeline has come to its end, or was stopped earlier. At the end, the nodes keep their last
    // values.
    Event<> OnStopped;

    // Stops playing, and loads the timeline with this name. Throws FieldError when there is none.
    void SetTimeline(std::string_view name) { _timeline.SetFromText(name); }

    // Plays on from Time(), and shows the state at that time at once. If the timeline has already been played to its
    // end, Play() starts again from 0, unless SetTime() was called after the end.
    void Play();

    // While the timeline is paused, SetTime() still changes what is shown.
    void Pause();
    void Resume() { Play(); }

    // Sets the time to 0. The nodes keep the values that they have.
    void Stop();

    // Activates the node, plays, and waits until the timeline has ended or is stopped.
    Task<> PlayToEnd(CancelToken token = {});

    // Waits until the timeline has ended or is stopped. When it is neither playing nor paused, the task ends in the
    // next frame.
    Task<> Finished(CancelToken token = {});

    bool IsPlaying() const { return _state == State::Playing; }
    bool IsPaused() const { return _state == State::Paused; }

    // The present time on the timeline, in seconds. SetTime() does not fire the signals that it skips.
    float Time() const { return static_cast<float>(_time); }
    void SetTime(float seconds);
    float Duration() const { return _duration; }

    // Applies the tracks to their nodes now, for the present time, even when the timeline is not playing.
    void Sample() { Show({Time(), Time(), Time() >= _duration}); }

    void Mute(std::string_view track, bool isMuted = true);

    void OnSettingChanged(Field& field) override;

protected:
    void OnActive() override;
    void OnInactive() override;

private:
    enum class State { Idle, Playing, Paused };

    void Advance();
    void Show(const TimelineMoment& moment);
    void BecomeIdle();

    Setting<std::string> _timeline{this, "timeline"};
    Setting<bool> _autoPlays{this, "autoPlay", false};

    std::vector<std::shared_ptr<TimelineTrack>> _tracks;
    float _duration = 0;
    bool _loops = false;

    State _state = State::Idle;
    double _time = 0;
    bool _hasPlayedToEnd = false;
    std::int64_t _startFrame = 0;
    int _stopCount = 0;
    Subscription _advancing;
};

} // namespace Engine
