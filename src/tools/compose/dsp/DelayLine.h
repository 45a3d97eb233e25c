#pragma once

#include "tools/compose/dsp/Stereo.h"

#include <bit>

namespace Compose {

// Stores the latest samples. Positions count back from the end: 1 is the sample that was written last.
class DelayLine {
public:
    explicit DelayLine(Frame longest) : _samples(std::bit_ceil(static_cast<std::size_t>(longest) + 2)) {}

    void Write(float sample) { _samples[_next++ & (_samples.size() - 1)] = sample; }
    float Back(Frame distance) const { return _samples[(_next - distance) & (_samples.size() - 1)]; }
    float Between(float distance) const
    {
        const auto whole = static_cast<Frame>(distance);
        const float share = distance - whole;
        return Back(whole) * (1 - share) + Back(whole + 1) * share;
    }

private:
    Channel _samples;
    std::size_t _next = 0;
};

} // namespace Compose
