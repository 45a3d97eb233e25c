#include "tools/compose/mix/Loudness.h"

#include "tools/compose/dsp/Filter.h"

#include <numeric>

namespace Compose {
namespace {

constexpr double FullScaleLoudness = -0.691;
constexpr double SilentPower = 1e-12;

class Biquad {
public:
    Biquad(std::array<double, 3> forward, std::array<double, 2> back) : _forward(forward), _back(back) {}

    double Run(double input)
    {
        const double output = _forward[0] * input + _state[0] + NoiseFloor;
        _state = {_forward[1] * input - _back[0] * output + _state[1], _forward[2] * input - _back[1] * output};
        return output;
    }

private:
    std::array<double, 3> _forward;
    std::array<double, 2> _back;
    std::array<double, 2> _state{};
};

// Returns the power of each window of 400 ms. The windows overlap, because a new one begins every 100 ms. Two filters
// first weight the frequencies as the ear hears them.
std::vector<double> WindowPowersOf(const Stereo& sound)
{
    constexpr Frame hop = SampleRate / 10;
    constexpr int hopsInWindow = 4;
    std::vector<double> hops(sound.Frames() / hop);
    for (const Channel& side : sound.Sides) {
        // The two filters of ITU-R BS.1770, for 48 kHz.
        Biquad head({1.53512485958697, -2.69169618940638, 1.19839281085285}, {-1.69065929318241, 0.73248077421585});
        Biquad lowCut({1, -2, 1}, {-1.99004745483398, 0.99007225036621});
        for (Frame frame = 0; frame < std::ssize(hops) * hop; ++frame) {
            const double weighted = lowCut.Run(head.Run(side[frame]));
            hops[frame / hop] += weighted * weighted / (hop * hopsInWindow);
        }
    }

    std::vector<double> windows;
    for (auto first = hops.begin(); hops.end() - first >= hopsInWindow; ++first)
        windows.push_back(std::accumulate(first, first + hopsInWindow, 0.0));
    return windows;
}

double MeanAbove(const std::vector<double>& powers, double threshold)
{
    double sum = 0;
    int count = 0;
    for (const double power : powers) {
        sum += power > threshold ? power : 0;
        count += power > threshold;
    }
    return count > 0 ? sum / count : SilentPower;
}

float ToLoudness(double power)
{
    return static_cast<float>(FullScaleLoudness + 10 * std::log10(std::max(power, SilentPower)));
}

constexpr int TapCount = 24;
using Taps = std::array<float, TapCount>;

// Returns the weights with which the `TapCount` samples around a point are added up, to get the height of the sound
// wave at this point. The point lies between two samples: an `offset` of 0.25 is a quarter of the way from the first to
// the second.
Taps TapsFor(float offset)
{
    Taps taps;
    for (int index = 0; index < TapCount; ++index) {
        const float angle = HalfTurn * (index - TapCount / 2 + 1 - offset);
        taps[index] = std::sin(angle) / angle * (1 + std::cos(angle / (TapCount / 2 + 0.5f)));
    }
    const float sum = std::accumulate(taps.begin(), taps.end(), 0.0f);
    for (float& tap : taps)
        tap /= sum;
    return taps;
}

} // namespace

float LoudnessOf(const Stereo& sound)
{
    const std::vector<double> powers = WindowPowersOf(sound);
    const double audible = std::pow(10, (-70 - FullScaleLoudness) / 10);
    return ToLoudness(MeanAbove(powers, MeanAbove(powers, audible) / 10));
}

float LoudestMomentOf(const Stereo& sound)
{
    constexpr Frame silence = SampleRate / 2;
    return ToLoudness(std::ranges::max(WindowPowersOf(sound.Part(-silence, sound.Frames() + silence))));
}

Channel TruePeaksOf(const Stereo& sound)
{
    // If two neighbouring samples are below this value, the wave between them cannot reach any ceiling that we use. So
    // it is not calculated.
    constexpr float worthLooking = 0.35f;
    static const std::array betweenSamples{TapsFor(0.25f), TapsFor(0.5f), TapsFor(0.75f)};

    Channel peaks(sound.Frames());
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        peaks[frame] = sound.PeakAt(frame);
        if (frame < TapCount || frame + TapCount >= sound.Frames()
            || std::max(peaks[frame], sound.PeakAt(frame + 1)) < worthLooking)
            continue;
        for (const Channel& side : sound.Sides) {
            for (const Taps& taps : betweenSamples) {
                const float value = std::inner_product(taps.begin(), taps.end(), &side[frame - TapCount / 2 + 1], 0.0f);
                peaks[frame] = std::max(peaks[frame], std::abs(value));
            }
        }
    }
    return peaks;
}

} // namespace Compose
