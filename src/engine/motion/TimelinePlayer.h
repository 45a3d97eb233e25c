#pragma once

#include "engine/motion/timelines/TimelineTrack.h"
#include "engine/streams/Event.h"

namespace Engine {

// Plays the tracks of a timeline side by side, on the game's clock: <TimelinePlayer timeline="Gacha.Reveal"/>.
// When the node becomes inactive, it stops.
class TimelinePlayer : public Component {
public:
    // At the end, where the last values stay, and on Stop.
    Event<> OnStopped;

    // Stops first. Throws FieldError when there is none of that name.
    void SetTimeline(std::string_view name) { _timeline.SetFromText(name); }

    // Applies its present time at once. After an end it begins again, unless it was given another time.
    void Play();

    // While paused it still shows whatever time it is given.
    void Pause();
    void Resume() { Play(); }

    // Sets the time to 0 and leaves the values as they are.
    void Stop();

    // Activates the node, plays, and waits for the stop.
    Task<> PlayToEnd(CancelToken token = {});

    // Ends when it has stopped; for an idle player that is the next frame.
    Task<> Finished(CancelToken token = {});

    bool IsPlaying() const { return _state == State::Playing; }
    bool IsPaused() const { return _state == State::Paused; }

    // Signals that the time is set past do not fire.
    float Time() const { return static_cast<float>(_time); }
    void SetTime(float seconds);
    float Duration() const { return _duration; }

    // Applies the present time now, also when idle.
    void Sample() { Show({Time(), Time(), Time() >= _duration}); }

    // The tracks of that name are left out.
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
