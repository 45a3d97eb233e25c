#include "features/club/items/ClubItemAdjuster.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Rect.h"

REGISTER_COMPONENT(ClubItemAdjuster);

void ClubItemAdjuster::OnStart()
{
    constexpr float HalfWidthOfStage = 9.6f;
    const Vector2 screen = Screen::Size();
    const float relativeWidth = screen.x * 0.5625f / screen.y;
    if (relativeWidth < 1)
        return;
    Vector3 place = GetRect()->WorldPosition();
    place.x += (relativeWidth - 1) * (place.x < 0 ? -HalfWidthOfStage : place.x > 0 ? HalfWidthOfStage : 0);
    GetRect()->SetWorldPosition(place);
}
