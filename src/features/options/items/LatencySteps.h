#pragma once

#include <cmath>

// Delays are stored in milliseconds, but shown to the player in units of 10 ms.
namespace LatencySteps {

inline float Of(int milliseconds)
{
    return static_cast<float>(milliseconds) / 10;
}

inline int ToMilliseconds(float steps)
{
    return static_cast<int>(std::lround(steps * 10));
}

} // namespace LatencySteps
