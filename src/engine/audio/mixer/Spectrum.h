#pragma once

#include "engine/audio/AudioFormat.h"

#include <array>
#include <span>

namespace Engine {

// The levels of 512 bands of equal width, from 0 to half the sample rate. They are linear and count in steps of a
// 16-bit sample: a sine at full scale gives 32768, and silence gives 1, so that a logarithm is never negative.
struct Spectrum {
    static constexpr int BandCount = 512;
    static constexpr int WindowSamples = 2 * BandCount;

    static Spectrum Of(std::span<const StereoSample, WindowSamples> samples);

    std::array<float, BandCount> Levels;
};

} // namespace Engine
