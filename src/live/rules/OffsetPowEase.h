#pragma once

#include <algorithm>
#include <cmath>

// A power curve through (0, 0) and (1, 1) that begins `offset` before 0, so that it has a slope there.
class OffsetPowEase {
public:
    OffsetPowEase(float pow, float offset)
        : _pow(pow), _offset(offset), _offsetPow(std::pow(offset, pow)), _max(std::pow(offset + 1, pow) - _offsetPow)
    {
    }

    // Grows on beyond 1, and stands still below minus the offset.
    float Convert(float t) const { return (std::pow(std::max(0.0f, _offset + t), _pow) - _offsetPow) / _max; }

private:
    float _pow;
    float _offset;
    float _offsetPow;
    float _max;
};
