#pragma once

#include <cmath>
#include <concepts>
#include <cstdint>
#include <iterator>
#include <limits>
#include <utility>

namespace Engine {

// Removes the fraction. Unlike a cast, it is defined for every value: NaN gives 0, and a value that is out of range
// gives the nearest possible integer.
template <std::integral Integer = int, std::floating_point Real> constexpr Integer Truncate(Real value)
{
    using Limits = std::numeric_limits<Integer>;
    if (value != value)
        return 0;
    if (value <= static_cast<Real>(Limits::min()))
        return Limits::min();
    if (value >= static_cast<Real>(Limits::max()))
        return Limits::max();
    return static_cast<Integer>(value);
}

// Halves go to the even neighbour: 0.5 gives 0, 1.5 and 2.5 give 2.
template <std::floating_point Real> Real Round(Real value)
{
    return std::nearbyint(value);
}

template <std::floating_point Real> int RoundToInt(Real value)
{
    return Truncate(Round(value));
}

template <std::floating_point Real> int FloorToInt(Real value)
{
    return Truncate(std::floor(value));
}

template <std::floating_point Real> int CeilToInt(Real value)
{
    return Truncate(std::ceil(value));
}

// Unlike std::clamp, also accepts a `low` that is greater than `high`. In that case, a value below `low` gives `low`,
// and any other value gives `high`.
template <class Number> constexpr Number Clamp(Number value, Number low, Number high)
{
    return value < low ? low : high < value ? high : value;
}

constexpr float Clamp01(float value)
{
    return Clamp(value, 0.0f, 1.0f);
}

constexpr float LerpUnclamped(float from, float to, float t)
{
    return from + (to - from) * t;
}

constexpr float Lerp(float from, float to, float t)
{
    return LerpUnclamped(from, to, Clamp01(t));
}

// Returns how far the value has come from `from` to `to`: 0 at or before `from`, 1 at or beyond `to`. When `from` and
// `to` are equal, returns 0.
constexpr float InverseLerp(float from, float to, float value)
{
    return from == to ? 0.0f : Clamp01((value - from) / (to - from));
}

// Returns the element at an index that comes from a file or the server, and so may be wrong. When the index is outside
// the list, returns null or a zero value.
template <class List> auto At(const List& list, std::int64_t index) -> std::iter_value_t<decltype(std::begin(list))>
{
    if (index < 0 || std::cmp_greater_equal(index, std::size(list)))
        return {};
    return std::begin(list)[index];
}

} // namespace Engine
