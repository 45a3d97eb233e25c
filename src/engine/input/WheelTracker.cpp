#include "engine/input/WheelTracker.h"

#include "core/Numbers.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace Engine {

namespace {

constexpr float MostPerSecond = 20;
constexpr float ShareOfTheRest = 0.1f;

constexpr float SpeedMemorySeconds = 0.1f;
constexpr float LongestPause = 0.25f; // seconds between two notches of one slow push
constexpr float QuickestStep = 0.09f; // seconds between two notches that are turned one by one
constexpr float SlowestSwipe = 20;    // notches a second
constexpr float ClearlyAside = 1.5f;
constexpr float Tremble = 3; // notches a second, from fingers that rest on a trackpad

} // namespace

WheelTurn WheelTracker::TakeFrame(float realSeconds)
{
    const Vector2 notches = std::exchange(_arriving, {});
    // A slow frame brings many notches at once, so its own time is added on top of the limit.
    _allowance = std::min(MostAtOnce, _allowance) + MostPerSecond * realSeconds;
    _speed = _speed * std::exp(-realSeconds / SpeedMemorySeconds) + notches.Length() / SpeedMemorySeconds;
    _ebb = std::min(_ebb, _speed);
    _atRest += realSeconds;
    if (notches == Vector2{})
        return {};

    WheelTurn turn{.begins = Begins(notches)};
    if (turn.begins) {
        _way = {};
        _topSpeed = 0;
    }
    _atRest = 0;
    _way += notches;
    if (_speed > _topSpeed)
        _topSpeed = _ebb = _speed;
    turn.begins |= TurnsAside();

    const float way = std::abs(notches[_axis]);
    const float byHand = std::min(way, _allowance);
    _allowance -= byHand;
    turn.notches[_axis] = std::copysign(byHand + (way - byHand) * ShareOfTheRest, notches[_axis]);
    return turn;
}

// Whether these notches begin a new push. After a swipe on a trackpad the notches only slow down, so a rise in speed or
// a change of direction means a new push. When a mouse wheel is turned notch by notch, each notch is a push.
bool WheelTracker::Begins(Vector2 notches)
{
    const bool isStep = notches.Length() == 1 && _atRest > QuickestStep && _topSpeed < SlowestSwipe;
    return isStep || _atRest > LongestPause || (_ebb < _topSpeed / 2 && _speed > 3 * _ebb + Tremble)
           || notches[_axis] * _way[_axis] < 0;
}

// Switches to the other axis when the push clearly goes that way, and returns whether it did. Small deviations are
// ignored, because fingers never move quite straight.
bool WheelTracker::TurnsAside()
{
    const bool isAside = std::abs(_way[1 - _axis]) > ClearlyAside * std::abs(_way[_axis]);
    if (isAside)
        _axis = 1 - _axis;
    return isAside;
}

} // namespace Engine
