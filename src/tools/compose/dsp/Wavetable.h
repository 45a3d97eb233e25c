#pragma once

#include "tools/compose/dsp/Stereo.h"

namespace Compose {

// One period of a wave, without the partials that would lie above hearing.
class Wavetable {
public:
    // The first partial of most waves.
    static constexpr float Amplitude = 0.6f;

    // saw, square, pulse, triangle, sine, organ or glottis, for tones up to that frequency. Throws for other names.
    static const Wavetable& Of(std::string_view wave, float highestHertz);

    // The phase counts periods.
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
