#include "engine/math/RoundedBox.h"

#include <algorithm>
#include <cmath>

namespace Engine {

RoundedBox::RoundedBox(Box given, CornerRadii givenRadii)
    : box(Box::FromCenter(given.Center(), Max(given.Size(), {}))), radii(givenRadii)
{
    const float limit = std::min(box.width, box.height) / 2;
    for (float* radius : {&radii.topLeft, &radii.topRight, &radii.bottomRight, &radii.bottomLeft})
        *radius = std::clamp(*radius, 0.0f, limit);
}

RoundedBox RoundedBox::Expanded(float distance) const
{
    const auto grow = [&](float radius) { return radius > 0 ? radius + distance : 0; };
    return {box.Expanded(distance),
            {grow(radii.topLeft), grow(radii.topRight), grow(radii.bottomRight), grow(radii.bottomLeft)}};
}

bool RoundedBox::Contains(Vector2 point) const
{
    const Vector2 offset = point - box.Center();
    const float radius = offset.y > 0 ? (offset.x < 0 ? radii.topLeft : radii.topRight)
                                      : (offset.x < 0 ? radii.bottomLeft : radii.bottomRight);
    const Vector2 beyondCore =
        Vector2{std::abs(offset.x), std::abs(offset.y)} - box.Size() / 2 + Vector2{radius, radius};
    return box.Contains(point) && Max(beyondCore, {}).Length() <= radius;
}

} // namespace Engine
