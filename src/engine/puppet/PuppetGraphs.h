#pragma once

#include "core/Numbers.h"
#include "engine/puppet/PuppetData.h"

#include <algorithm>

namespace Engine {

// From 0 to 1, leaving and arriving at rest.
constexpr float Softened(float fraction)
{
    return fraction * fraction * (3 - 2 * fraction);
}

// Keys are joined softly; beyond the ends the graph stays as it is there.
inline float Sample(const PuppetData::Graph& graph, float input)
{
    const auto next = std::ranges::upper_bound(graph.keys, input, {}, &Vector2::x);
    if (next == graph.keys.begin())
        return next->y;
    const Vector2 before = *(next - 1);
    return next == graph.keys.end() ? before.y
                                    : Lerp(before.y, next->y, Softened(InverseLerp(before.x, next->x, input)));
}

} // namespace Engine
