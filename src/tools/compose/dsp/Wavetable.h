#pragma once

#include "tools/compose/dsp/Stereo.h"

namespace Compose {

// One period of a wave. It leaves out the overtones that would be too high to hear.
class Wavetable {
public:
    // Every wave is a sum of sine waves. The amplitude of each of these sine waves is this number times the factor that
    // PartialOf() returns.
    static constexpr float Amplitude = 0.6f;

    // Returns a wave for tones up to this frequency. `wave` is saw, square, pulse, triangle, sine, organ or glottis.
    // Throws for any other name.
    static const Wavetable& Of(std::string_view wave, float highestHertz);

    // Returns the height of the wave at `phase`, which is a place within the period, from 0 to 1.
    float At(float phase) const
    {
        const float position = phase * Size;
        const int index = static_cast<int>(position);
        const float share = position - index;
        return _samples[index & (Size - 1)] * (1 - share) + _samples[(index + 1) & (Size - 1)] * share;
    }

private:
    static constexpr int Size = 4096;

    Wavetable(std::string_view wave, int partialCount);

    Channel _samples;
};

} // namespace Compose
