#pragma once

#include "core/Numbers.h"
#include "engine/puppet/PuppetData.h"

#include <algorithm>

namespace Engine {

// Turns an even progress from 0 to 1 into one that starts and ends slowly.
constexpr float Softened(float fraction)
{
    return fraction * fraction * (3 - 2 * fraction);
}

// The graph's output for this input. The way from one key to the next starts and ends slowly. Before the first key and
// after the last one, the output stays constant.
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
