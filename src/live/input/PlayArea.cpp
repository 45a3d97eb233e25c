#include "live/input/PlayArea.h"

#include "engine/app/Screen.h"
#include "framework/appbase/Option.h"
#include "live/rules/LiveConfig.h"

namespace {

Box PlayAreaPixels()
{
    constexpr float Aspect = 16.0f / 9;
    const Box safe = Screen::SafeArea();
    const float height = std::min(safe.height, safe.width / Aspect);
    return Box::FromCenter(safe.Center(), {height * Aspect * Option::Current().TapScale(), height});
}

} // namespace

Vector2 PlayArea::FromScreen(Vector2 pixel)
{
    const Box area = PlayAreaPixels();
    return (pixel - area.Min()) / area.Size();
}

Vector2 PlayArea::ToScreen(Vector2 point)
{
    return PlayAreaPixels().PointAt(point);
}

float PlayArea::XOfLane(float lanePosition)
{
    return 0.5f + (lanePosition - LiveConfig::CenterLaneId) / TouchToLane;
}

float PlayArea::LaneAt(float x)
{
    return (x - 0.5f) * TouchToLane + LiveConfig::CenterLaneId;
}
