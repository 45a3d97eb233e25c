#include "live/input/TouchInput.h"

#include "engine/input/Input.h"
#include "engine/math/Angles.h"
#include "live/input/PlayArea.h"
#include "live/rules/LiveConfig.h"
#include "ui/screen/ScreenUtility.h"

namespace {

bool IsScratchSpeed(Vector2 motion)
{
    return Dot(motion, motion) >= LiveConfig::Instance().ScratchThreshold;
}

bool IsSameStroke(Vector2 one, Vector2 other)
{
    return ToDegrees(std::atan2(std::abs(Cross(one, other)), Dot(one, other))) < LiveConfig::Instance().ScratchAngle;
}

} // namespace

void TouchInput::Update(float time)
{
    const Touches before = std::exchange(_touches, {});
    for (Touch touch : Input::Touches()) {
        touch.position = PlayArea::FromScreen(touch.position);
        const bool moves = touch.phase == TouchPhase::Moved && touch.seconds > 0;
        touch.movement = moves ? touch.movement / (touch.seconds * ScreenUtility::DPI()) : Vector2{};

        if (touch.phase == TouchPhase::Began)
            _scratches.erase(touch.id);
        else if (touch.phase == TouchPhase::Moved && IsScratch(touch, before, time))
            _scratches[touch.id] = {touch.movement, time};
        else if (touch.phase == TouchPhase::Moved)
            touch.phase = TouchPhase::Stationary;
        _touches[touch.id] = touch;
    }
}

bool TouchInput::IsScratch(const Touch& touch, const Touches& before, float time) const
{
    if (!IsScratchSpeed(touch.movement))
        return false;
    const auto previous = before.find(touch.id);
    if (previous == before.end())
        return true;
    // A stroke that lasts several frames only counts as a scratch in its first frame.
    if (IsScratchSpeed(previous->second.movement) && IsSameStroke(previous->second.movement, touch.movement))
        return false;
    const auto last = _scratches.find(touch.id);
    return last == _scratches.end() || time - last->second.Time > LiveConfig::Instance().ScratchInterval
           || !IsSameStroke(last->second.Motion, touch.movement);
}

void TouchInput::Reset()
{
    _touches.clear();
    _scratches.clear();
}
