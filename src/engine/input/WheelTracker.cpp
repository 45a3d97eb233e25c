#include "engine/input/WheelTracker.h"

#include "core/Numbers.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace Engine {

namespace {

constexpr float MostPerSecond = 20;
constexpr float ShareBeyondLimit = 0.1f;

constexpr float SpeedMemorySeconds = 0.1f;
constexpr float LongestPause = 0.25f; // the longest time between two notches of one push, in seconds
constexpr float QuickestStep = 0.09f; // in seconds; a notch that follows more quickly is not a push of its own
// notches a second; once a push is as fast as this, single notches no longer begin a new one
constexpr float SlowestSwipe = 20;
constexpr float AxisChangeRatio = 1.5f;
constexpr float RestingFingerSpeed = 3; // notches a second; fingers that rest on a trackpad send at most this many

} // namespace

WheelTurn WheelTracker::TakeFrame(float realSeconds)
{
    const Vector2 notches = std::exchange(_arriving, {});
    // MostAtOnce limits only the allowance that earlier frames have left over. The allowance for this frame is added in
    // full, because a slow frame brings many notches at once.
    _allowance = std::min(MostAtOnce, _allowance) + MostPerSecond * realSeconds;
    _speed = _speed * std::exp(-realSeconds / SpeedMemorySeconds) + notches.Length() / SpeedMemorySeconds;
    _lowestSpeed = std::min(_lowestSpeed, _speed);
    _atRest += realSeconds;
    if (notches == Vector2{})
        return {};

    WheelTurn turn{.begins = Begins(notches)};
    if (turn.begins) {
        _pushNotches = {};
        _topSpeed = 0;
    }
    _atRest = 0;
    _pushNotches += notches;
    if (_speed > _topSpeed)
        _topSpeed = _lowestSpeed = _speed;
    turn.begins |= ChangesAxis();

    const float way = std::abs(notches[_axis]);
    const float byHand = std::min(way, _allowance);
    _allowance -= byHand;
    turn.notches[_axis] = std::copysign(byHand + (way - byHand) * ShareBeyondLimit, notches[_axis]);
    return turn;
}

// Whether these notches begin a new push. After a swipe on a trackpad, the system may go on sending notches, but ever
// more slowly. So if the notches become faster again, or change their direction, the player has begun a new push. When
// a mouse wheel is turned notch by notch, each notch is a push.
bool WheelTracker::Begins(Vector2 notches)
{
    const bool isStep = notches.Length() == 1 && _atRest > QuickestStep && _topSpeed < SlowestSwipe;
    return isStep || _atRest > LongestPause
           || (_lowestSpeed < _topSpeed / 2 && _speed > 3 * _lowestSpeed + RestingFingerSpeed)
           || notches[_axis] * _pushNotches[_axis] < 0;
}

// Switches to the other axis when the push clearly goes that way, and returns whether it did. Small deviations are
// ignored, because fingers never move quite straight.
bool WheelTracker::ChangesAxis()
{
    const bool changes = std::abs(_pushNotches[1 - _axis]) > AxisChangeRatio * std::abs(_pushNotches[_axis]);
    if (changes)
        _axis = 1 - _axis;
    return changes;
}

} // namespace Engine
