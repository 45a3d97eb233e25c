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
constexpr float LongestPause = 0.25f; // between two notches of one slow push
constexpr float QuickestStep = 0.09f; // between two notches that a finger turns one by one
constexpr float SlowestSwipe = 20;    // notches a second
constexpr float ClearlyAside = 1.5f;
constexpr float Tremble = 3; // notches a second, from fingers that rest on a trackpad

} // namespace

WheelTurn WheelTracker::TakeFrame(float realSeconds)
{
    const Vector2 notches = std::exchange(_arriving, {});
    _allowance = std::min(MostAtOnce, _allowance) + MostPerSecond * realSeconds; // a slow frame brings much at once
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

// What runs on only slows down. Whoever pushes again, or the other way, means something new; and whoever turns a
// mouse's wheel notch by notch means each of them.
bool WheelTracker::Begins(Vector2 notches)
{
    const bool isStep = notches.Length() == 1 && _atRest > QuickestStep && _topSpeed < SlowestSwipe;
    return isStep || _atRest > LongestPause || (_ebb < _topSpeed / 2 && _speed > 3 * _ebb + Tremble)
           || notches[_axis] * _way[_axis] < 0;
}

// Fingers never move quite straight.
bool WheelTracker::TurnsAside()
{
    const bool isAside = std::abs(_way[1 - _axis]) > ClearlyAside * std::abs(_way[_axis]);
    if (isAside)
        _axis = 1 - _axis;
    return isAside;
}

} // namespace Engine
