#include "engine/motion/ClipPlayer.h"

#include "core/Log.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/scene/Node.h"
#include "engine/tasks/Waits.h"

#include <algorithm>

namespace Engine {

REGISTER_COMPONENT(ClipPlayer);

namespace {

// The largest rounding error of a state's time, in seconds. The time is a sum of frame times, so it may be this much
// too low when the clip ends.
constexpr float EndTolerance = 1e-4f;

} // namespace

ClipState* ClipPlayer::State(std::string_view name)
{
    const auto found = std::ranges::find(_states, name, &ClipState::Name);
    return found == _states.end() ? nullptr : &*found;
}

void ClipPlayer::SetClips(std::vector<std::shared_ptr<const Clip>> clips)
{
    _clips = std::move(clips);
    OnSettingChanged(_clips);
}

ClipState* ClipPlayer::DefaultState()
{
    if (!_defaultClip->empty())
        return State(*_defaultClip);
    return _states.empty() ? nullptr : &_states.front();
}

bool ClipPlayer::Play(std::string_view name)
{
    ClipState* state = StateToPlay(name);
    if (!state)
        return false;
    for (ClipState& other : _states) {
        if (&other != state && other.enabled && other.layer == state->layer)
            Halt(other);
    }
    state->weight = 1;
    state->_weightPerSecond = 0;
    Begin(*state);
    return true;
}

bool ClipPlayer::CrossFade(std::string_view name, float seconds)
{
    if (!(seconds > 0))
        return Play(name);
    ClipState* state = StateToPlay(name);
    if (!state)
        return false;
    for (ClipState& other : _states) {
        if (other.enabled && other.layer == state->layer)
            other._weightPerSecond = -1 / seconds;
    }
    if (!state->enabled)
        state->weight = 0;
    state->_weightPerSecond = 1 / seconds;
    Begin(*state);
    return true;
}

Task<> ClipPlayer::PlayToEnd(std::string_view name, CancelToken token)
{
    SetActive(true);
    Play(name);
    return Finished(std::move(token));
}

Task<> ClipPlayer::Finished(CancelToken token)
{
    return Until(this, [this] { return !IsPlaying(); }, std::move(token));
}

bool ClipPlayer::IsPlaying() const
{
    return IsActiveAndEnabled() && std::ranges::any_of(_states, &ClipState::enabled);
}

bool ClipPlayer::IsPlaying(std::string_view name) const
{
    const auto found = std::ranges::find(_states, name, &ClipState::Name);
    return IsActiveAndEnabled() && found != _states.end() && found->enabled;
}

void ClipPlayer::Stop(std::string_view name)
{
    for (ClipState& state : _states) {
        if (name.empty() || state.Name() == name)
            Halt(state);
    }
}

void ClipPlayer::Rewind(std::string_view name)
{
    for (ClipState& state : _states) {
        if (name.empty() || state.Name() == name)
            state.time = 0;
    }
}

void ClipPlayer::Sample()
{
    std::vector<const ClipState*> shown;
    for (const ClipState& state : _states) {
        if (state.enabled)
            shown.insert(std::ranges::upper_bound(shown, state.layer, {}, &ClipState::layer), &state);
    }
    if (shown.empty() || !IsAlive())
        return;
    int layer = shown.front()->layer;
    for (const ClipState* state : shown) {
        if (std::exchange(layer, state->layer) != state->layer)
            _pose.NextLayer();
        _pose.Add(*GetNode(), state->_clip, state->_clip->TimeInside(state->time), state->weight);
    }
    _pose.Apply();
}

void ClipPlayer::OnSettingChanged(Field& field)
{
    if (&field == &_clips)
        _states = std::vector<ClipState>(_clips->begin(), _clips->end());
}

void ClipPlayer::OnActive()
{
    _advancing = Frame::Hook(FrameStep::Animation, this, [this] { Advance(Clock::Delta()); });
    if (_autoPlays && !IsPlaying())
        Play();
}

void ClipPlayer::OnInactive()
{
    _advancing.End();
    Stop();
}

ClipState* ClipPlayer::StateToPlay(std::string_view name)
{
    ClipState* state = name.empty() ? DefaultState() : State(name);
    if (!state)
        LOG_ERROR("'{}' has no clip '{}'", GetNode()->Path(), name.empty() ? *_defaultClip : name);
    return state;
}

void ClipPlayer::Begin(ClipState& state)
{
    if (!std::exchange(state.enabled, true))
        state._startFrame = Clock::FrameNumber();
    if (state.Length() > 0)
        return Sample();

    Events passed;
    AdvanceTime(state, 0, passed);
    state.weight = 1;
    Sample();
    Halt(state);
    Fire(passed);
}

void ClipPlayer::Advance(float seconds)
{
    Events passed;
    std::vector<std::size_t> ended;
    for (std::size_t index = 0; index < _states.size(); ++index) {
        ClipState& state = _states[index];
        if (!state.enabled || state._startFrame == Clock::FrameNumber())
            continue;
        const bool finishes = AdvanceTime(state, seconds, passed);
        const bool fadesOut = AdvanceFade(state, seconds);
        if (finishes || fadesOut)
            ended.push_back(index);
    }
    Sample();
    for (const std::size_t index : ended) {
        if (index < _states.size())
            Halt(_states[index]);
    }
    // The events are fired last, so that an event at the end of a clip can play the same clip again.
    Fire(passed);
}

// Advances the state by this time, and collects the events that the clip passes. Returns whether the clip has finished.
bool ClipPlayer::AdvanceTime(ClipState& state, float seconds, Events& passed)
{
    const Clip& clip = *state._clip;
    const float from = state.time;
    state.time += seconds * state.speed;

    const bool isAtEnd =
        state.speed > 0 ? state.time >= clip.length - EndTolerance : state.speed < 0 && state.time <= EndTolerance;
    const bool finishes = clip.length <= 0 || (clip.ending == ClipEnding::Once && isAtEnd);
    if (finishes)
        state.time = state.speed > 0 ? clip.length : 0;

    const bool wasSetPastTheEnd = finishes && clip.length > 0 && (state.speed > 0 ? from >= clip.length : from <= 0);
    if (!wasSetPastTheEnd) {
        for (const TimedCall* event : clip.EventsPassed(from, state.time, finishes))
            passed.emplace_back(state._clip, event);
    }
    return finishes;
}

// Returns whether the clip has faded out.
bool ClipPlayer::AdvanceFade(ClipState& state, float seconds)
{
    if (state._weightPerSecond == 0)
        return false;
    state.weight = Clamp01(state.weight + state._weightPerSecond * seconds);
    if (state._weightPerSecond > 0 && state.weight == 1)
        state._weightPerSecond = 0;
    return state._weightPerSecond < 0 && state.weight <= EndTolerance;
}

void ClipPlayer::Fire(const Events& events)
{
    for (const auto& event : events) {
        if (IsAlive())
            event->CallOn(*GetNode());
    }
}

void ClipPlayer::Halt(ClipState& state)
{
    state.enabled = false;
    state.time = 0;
    if (std::exchange(state._weightPerSecond, 0.0f) != 0)
        state.weight = 1;
}

} // namespace Engine
