#pragma once

#include "engine/audio/AudioFormat.h"

#include <array>
#include <span>

namespace Engine {

// The levels of 512 bands of equal width, from 0 Hz to half the sample rate. The scale is linear, and that of 16-bit
// samples: a sine at full volume gives 32768. Silence gives 1, so that a logarithm is never negative.
struct Spectrum {
    static constexpr int BandCount = 512;
    static constexpr int WindowSamples = 2 * BandCount;

    static Spectrum Of(std::span<const StereoSample, WindowSamples> samples);

    std::array<float, BandCount> Levels;
};

} // namespace Engine
