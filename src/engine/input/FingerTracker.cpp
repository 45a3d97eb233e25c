#include "engine/input/FingerTracker.h"

#include <algorithm>

namespace Engine {

void FingerTracker::Down(std::int64_t source, Vector2 point, Key key)
{
    if (!FindDown(source) && std::ranges::count(_fingers, false, &Finger::lifted) < MaxFingers)
        _fingers.push_back({source, point, point, key});
}

void FingerTracker::Move(std::int64_t source, Vector2 point)
{
    if (Finger* finger = FindDown(source))
        finger->position = point;
}

void FingerTracker::Up(std::int64_t source, Vector2 point)
{
    if (Finger* finger = FindDown(source)) {
        finger->position = point;
        finger->lifted = true;
    }
}

void FingerTracker::CancelAll()
{
    for (Finger& finger : _fingers)
        if (!finger.lifted)
            finger.lifted = finger.cancelled = true;
}

std::vector<Touch> FingerTracker::TakeFrame(float realSeconds, bool newOnesWait)
{
    std::vector<Touch> touches;
    for (Finger& finger : _fingers) {
        if (std::exchange(finger.isNew, false) && newOnesWait)
            continue;
        if (finger.id == NoId) {
            if (TryBegin(finger))
                touches.push_back({finger.id, finger.recorded, {}, 0, TouchPhase::Began, finger.key});
            continue;
        }
        const Vector2 movement = finger.position - std::exchange(finger.recorded, finger.position);
        const TouchPhase phase = finger.cancelled        ? TouchPhase::Cancelled
                                 : finger.lifted         ? TouchPhase::Ended
                                 : movement == Vector2{} ? TouchPhase::Stationary
                                                         : TouchPhase::Moved;
        touches.push_back({finger.id, finger.position, movement, realSeconds, phase, finger.key});
    }

    for (const Touch& touch : touches)
        if (touch.IsOver())
            std::erase_if(_fingers, [&](const Finger& finger) { return finger.id == touch.id; });
    std::ranges::sort(touches, {}, &Touch::id);
    return touches;
}

FingerTracker::Finger* FingerTracker::FindDown(std::int64_t source)
{
    const auto found =
        std::ranges::find_if(_fingers, [&](const Finger& finger) { return finger.source == source && !finger.lifted; });
    return found == _fingers.end() ? nullptr : &*found;
}

bool FingerTracker::TryBegin(Finger& finger)
{
    // A quick second click comes from the same source as the first. It waits until the first click has been reported as
    // ended, otherwise it would get an id of its own and count as a second finger.
    for (const Finger& other : _fingers)
        if (other.id != NoId && other.source == finger.source)
            return false;

    for (int id = 0; id < MaxFingers; ++id) {
        if (std::ranges::find(_fingers, id, &Finger::id) == _fingers.end()) {
            finger.id = id;
            return true;
        }
    }
    return false;
}

} // namespace Engine
