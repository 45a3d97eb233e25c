#include "engine/motion/TimelinePlayer.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/motion/clips/MotionFiles.h"
#include "engine/tasks/Waits.h"

#include <algorithm>
#include <cmath>

namespace Engine {

REGISTER_COMPONENT(TimelinePlayer);

void TimelinePlayer::Play()
{
    if (_state == State::Playing)
        return;
    if (_hasPlayedToEnd)
        SetTime(0);
    _state = State::Playing;
    _startFrame = Clock::FrameNumber();
    Sample();
}

void TimelinePlayer::Pause()
{
    if (_state == State::Playing)
        _state = State::Paused;
}

void TimelinePlayer::Stop()
{
    SetTime(0);
    BecomeIdle();
}

Task<> TimelinePlayer::PlayToEnd(CancelToken token)
{
    SetActive(true);
    Play();
    return Finished(std::move(token));
}

Task<> TimelinePlayer::Finished(CancelToken token)
{
    // A listener of OnStopped may play the timeline again at once. Then the state alone would not show that the
    // timeline was stopped, so the stops are counted.
    const auto hasStopped = [this, stopsSoFar = _stopCount] {
        return _state == State::Idle || _stopCount != stopsSoFar || !IsActiveAndEnabled();
    };
    return Until(this, hasStopped, std::move(token));
}

void TimelinePlayer::SetTime(float seconds)
{
    _time = std::clamp(seconds, 0.0f, _duration);
    _hasPlayedToEnd = false;
}

void TimelinePlayer::Mute(std::string_view track, bool isMuted)
{
    for (const auto& each : _tracks) {
        if (each->Name() == track)
            each->SetMuted(isMuted);
    }
}

void TimelinePlayer::OnSettingChanged(Field& field)
{
    if (&field != &_timeline)
        return;
    Stop();
    _tracks.clear();
    _duration = 0;
    _loops = false;
    if (_timeline->empty())
        return;

    const auto element = MotionFiles::FindTimeline(*_timeline);
    if (!element)
        throw FieldError("there is no timeline named '" + *_timeline + "'");
    RefuseOtherAttributes(*element, {"name", "length", "loop"});
    for (const XmlElement& child : element->children)
        _duration = std::max(_duration, _tracks.emplace_back(TimelineTrack::Read(child))->End());
    ReadIfGiven(*element, "length", _duration);
    ReadIfGiven(*element, "loop", _loops);
    _duration = std::max(0.0f, _duration);
}

void TimelinePlayer::OnActive()
{
    _advancing = Frame::Hook(FrameStep::Animation, this, [this] { Advance(); });
    if (_autoPlays)
        Play();
}

void TimelinePlayer::OnInactive()
{
    _advancing.End();
    Stop();
}

void TimelinePlayer::Advance()
{
    if (_state == State::Idle)
        return;
    if (_state == State::Paused || _startFrame == Clock::FrameNumber())
        return Sample();

    const float before = Time();
    _time += Clock::ExactDelta(TimeBase::Game);
    if (_time + Clock::Tolerance < _duration)
        return Show({Time(), before, false});

    const double beyond = std::max(0.0, _time - _duration);
    _time = _duration;
    Show({_duration, before, true});
    if (_state != State::Playing || _time != _duration)
        return; // a signal has stopped or paused the player, or has set another time
    if (_loops && _duration > 0) {
        _time = std::fmod(beyond, _duration);
        Show({Time(), 0, false});
    } else {
        _hasPlayedToEnd = true;
        BecomeIdle();
    }
}

void TimelinePlayer::Show(const TimelineMoment& moment)
{
    // Uses a copy of the list, since a signal may set another timeline. When a signal stops the player or sets another
    // time, the remaining tracks are not shown for this moment.
    const double time = _time;
    for (const auto& track : std::vector(_tracks)) {
        if (IsAlive() && _time == time)
            track->Show(*GetNode(), moment);
    }
}

void TimelinePlayer::BecomeIdle()
{
    if (std::exchange(_state, State::Idle) == State::Idle)
        return;
    ++_stopCount;
    OnStopped.Invoke();
}

} // namespace Engine
