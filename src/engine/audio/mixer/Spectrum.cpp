#include "engine/audio/mixer/Spectrum.h"

#include <algorithm>
#include <complex>
#include <numbers>

namespace Engine {
namespace {

using Complex = std::complex<float>;
constexpr float FullTurn = 2 * std::numbers::pi_v<float>;

// The Fourier transform of every `stride`-th input value. It splits the values into two halves and calls itself for
// each.
void FourierTransform(const float* input, std::size_t stride, std::span<Complex> output)
{
    if (output.size() == 1) {
        output[0] = *input;
        return;
    }
    const std::size_t half = output.size() / 2;
    FourierTransform(input, 2 * stride, output.first(half));
    FourierTransform(input + stride, 2 * stride, output.subspan(half));
    for (std::size_t i = 0; i < half; ++i) {
        const float angle = -FullTurn * static_cast<float>(i) / static_cast<float>(output.size());
        const Complex odd = std::polar(1.0f, angle) * output[half + i];
        output[half + i] = output[i] - odd;
        output[i] += odd;
    }
}

} // namespace

Spectrum Spectrum::Of(std::span<const StereoSample, WindowSamples> samples)
{
    std::array<float, WindowSamples> windowed;
    for (int i = 0; i < WindowSamples; ++i) {
        const float window = 1 - std::cos(FullTurn * static_cast<float>(i) / WindowSamples);
        windowed[i] = (samples[i].Left + samples[i].Right) / 2 * window;
    }
    std::array<Complex, WindowSamples> bands;
    FourierTransform(windowed.data(), 1, bands);

    Spectrum spectrum;
    for (int i = 0; i < BandCount; ++i)
        spectrum.Levels[i] = std::max(std::abs(bands[i]) * 32768 / BandCount, 1.0f);
    return spectrum;
}

} // namespace Engine
