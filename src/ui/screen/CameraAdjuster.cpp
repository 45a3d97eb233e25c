#include "ui/screen/CameraAdjuster.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(CameraAdjuster);

void CameraAdjuster::OnWake()
{
    Adjust();
    Screen::OnChanged.Add(this, [this] { Adjust(); });
}

void CameraAdjuster::Adjust()
{
    constexpr float DesignedRatio = 16.0f / 9;
    constexpr float HalfWorldHeight = 5.4f;

    const Box safe = Screen::SafeArea();
    const float screenHeight = Screen::Size().y;
    const float scale = screenHeight / safe.height * std::max(1.0f, safe.height * DesignedRatio / safe.width);
    const float lowered = safe.y / screenHeight * HalfWorldHeight;

    const Vector3 position = GetRect()->WorldPosition();
    GetRect()->SetWorldPosition({position.x, position.y + _lowered - lowered, position.z * scale / Scale});
    Scale = scale;
    _lowered = lowered;
}
