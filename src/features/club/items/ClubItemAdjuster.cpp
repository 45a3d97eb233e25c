#include "features/club/items/ClubItemAdjuster.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(ClubItemAdjuster);

void ClubItemAdjuster::OnStart()
{
    Adjust();
    Screen::OnChanged.Add(this, [this] { Adjust(); });
}

void ClubItemAdjuster::Adjust()
{
    constexpr float HalfWidthOfStage = 9.6f;
    const Vector2 screen = Screen::Size();
    const float outwards = std::max(0.0f, screen.x * 0.5625f / screen.y - 1) * HalfWidthOfStage;
    Vector3 place = GetRect()->WorldPosition();
    place.x += (outwards - _outwards) * (place.x < 0 ? -1.0f : place.x > 0 ? 1.0f : 0.0f);
    GetRect()->SetWorldPosition(place);
    _outwards = outwards;
}
