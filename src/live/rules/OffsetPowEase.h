#pragma once

#include <algorithm>
#include <cmath>

// An easing curve from (0, 0) to (1, 1). It is the piece of the curve x^pow between x = `offset` and x = `offset` + 1,
// moved and scaled. The piece before `offset` is left out, because the curve is flat at x = 0.
class OffsetPowEase {
public:
    OffsetPowEase(float pow, float offset)
        : _pow(pow), _offset(offset), _offsetPow(std::pow(offset, pow)), _max(std::pow(offset + 1, pow) - _offsetPow)
    {
    }

    // `t` may be outside 0 to 1. Above 1 the curve goes on rising, and below -offset it stays constant.
    float Convert(float t) const { return (std::pow(std::max(0.0f, _offset + t), _pow) - _offsetPow) / _max; }

private:
    float _pow;
    float _offset;
    float _offsetPow;
    float _max;
};
