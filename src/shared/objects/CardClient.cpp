#include "shared/objects/Card.h"

#include "engine/canvas/Rect.h"

namespace Shared::Objects {

void Card::AdjustCardIllustFullScreenPosition(Rect& rect) const
{
    AdjustCardIllustFullScreenPosition(rect, rect.SizeDelta());
}

void Card::AdjustCardIllustFullScreenPosition(Rect& rect, Vector2 overrideSizeDelta) const
{
    const float distance = GetCardIllustFocusDistance(IllustFocusType::HeadY) * (rect.Height() * 0.5f);
    // No further than the picture overhangs the screen.
    const float shift = std::min(std::abs(distance), overrideSizeDelta.y * 0.5f);
    rect.SetY(distance < 0 ? shift : -shift);
}

} // namespace Shared::Objects
