#pragma once

#include <numbers>

namespace Engine {

inline constexpr float Pi = std::numbers::pi_v<float>;

constexpr float ToRadians(float degrees)
{
    return degrees * (Pi / 180);
}

constexpr float ToDegrees(float radians)
{
    return radians * (180 / Pi);
}

} // namespace Engine
