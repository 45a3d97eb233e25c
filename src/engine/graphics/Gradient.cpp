#include "engine/graphics/Gradient.h"

#include <algorithm>

namespace Engine {

Color Gradient::At(float t) const
{
    if (stops.size() < 2)
        return stops.empty() ? Color::White : stops.front();
    const float place = std::clamp(t, 0.0f, 1.0f) * float(stops.size() - 1);
    const std::size_t before = std::min(std::size_t(place), stops.size() - 2);
    return Lerp(stops[before], stops[before + 1], place - float(before));
}

} // namespace Engine
