#include "engine/audio/mixer/HighPassFilter.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Engine {

void HighPassFilter::Tune(float frequency, float quality)
{
    constexpr double LowestHertz = 24;
    constexpr double HighestHertz = SampleRate / 2.0;
    // At half the sample rate the filter would ring for ever, so it stops just short of that.
    const double hertz = LowestHertz * std::pow(HighestHertz / LowestHertz, std::clamp(frequency, 0.0f, 0.99f));
    const double angle = 2 * std::numbers::pi * hertz / SampleRate;
    const double damping = std::sin(angle) / (2 * std::max(quality, 0.1f));
    _gain = static_cast<float>((1 + std::cos(angle)) / 2 / (1 + damping));
    _feedback1 = static_cast<float>(-2 * std::cos(angle) / (1 + damping));
    _feedback2 = static_cast<float>((1 - damping) / (1 + damping));
}

void HighPassFilter::Process(std::span<StereoSample> samples)
{
    for (StereoSample& sample : samples) {
        const StereoSample input = sample * _gain;
        sample = input + _state1;
        _state1 = _state2 - input * 2 - sample * _feedback1;
        _state2 = input - sample * _feedback2;
    }
}

} // namespace Engine
