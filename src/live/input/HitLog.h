#pragma once

#include "core/Bytes.h"
#include "core/Numbers.h"

// Appends one hit to the log that is sent to the server. `x` is the horizontal position of the touch in the play area,
// from 0 to 1. A hit takes three bytes: 17 bits for the time in steps of 4 ms, 6 bits for `x`, and one bit that tells
// whether the touch was a new one. Each byte holds some bits of the time and two bits of `x`.
inline void AppendToHitLog(Bytes& log, float time, float x, bool isNewTouch)
{
    const auto ticks = static_cast<std::uint32_t>(Truncate<std::int64_t>(time * 250));
    const auto place = static_cast<std::uint32_t>(Clamp(Truncate(x * 64), 0, 63));
    log.push_back(static_cast<Bytes::value_type>((ticks >> 9 & 0xFC) | place >> 4));
    log.push_back(static_cast<Bytes::value_type>((ticks >> 3 & 0xFC) | (place >> 2 & 3)));
    log.push_back(static_cast<Bytes::value_type>((ticks << 3 & 0xF8) | std::uint32_t{isNewTouch} << 2 | (place & 3)));
}
