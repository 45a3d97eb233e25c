#include "engine/audio/mixer/TwoPoleFilter.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace Engine {
namespace {

constexpr double LowestCutoff = 24;
constexpr double HighestCutoff = SampleRate / 2.0;

} // namespace

void TwoPoleFilter::Tune(float frequency, float quality)
{
    // At half the sample rate the filter would ring for ever, so the cutoff stays just below that.
    const double hertz = LowestCutoff * std::pow(HighestCutoff / LowestCutoff, std::clamp(frequency, 0.0f, 0.99f));
    const double angle = 2 * std::numbers::pi * hertz / SampleRate;
    const double damping = std::sin(angle) / (2 * std::max(quality, 0.1f));
    _gain = static_cast<float>((_pass == Pass::High ? 1 + std::cos(angle) : 1 - std::cos(angle)) / 2 / (1 + damping));
    _feedback1 = static_cast<float>(-2 * std::cos(angle) / (1 + damping));
    _feedback2 = static_cast<float>((1 - damping) / (1 + damping));
}

void TwoPoleFilter::Process(std::span<StereoSample> samples)
{
    const float middleTap = _pass == Pass::High ? -2 : 2;
    for (StereoSample& sample : samples) {
        const StereoSample input = sample * _gain;
        sample = input + _state1;
        _state1 = _state2 + input * middleTap - sample * _feedback1;
        _state2 = input - sample * _feedback2;
    }
}

float TwoPoleFilter::FrequencyOf(float hertz)
{
    const double cutoff = std::clamp<double>(hertz, LowestCutoff, HighestCutoff);
    return static_cast<float>(std::log(cutoff / LowestCutoff) / std::log(HighestCutoff / LowestCutoff));
}

} // namespace Engine
