#include "tools/compose/mix/Dynamics.h"

#include "tools/compose/dsp/Filter.h"
#include "tools/compose/mix/Loudness.h"

namespace Compose {
namespace {

// Returns the value of the sound wave halfway between this frame and the next one.
float Midpoint(const Channel& samples, Frame frame)
{
    constexpr int pairCount = 6;
    static const auto weights = [] {
        std::array<float, pairCount> result;
        for (int pair = 0; pair < pairCount; ++pair) {
            const float angle = HalfTurn * (pair + 0.5f);
            result[pair] = std::sin(angle) / angle * (0.5f + 0.5f * std::cos(angle / pairCount));
        }
        return result;
    }();

    if (frame + 1 < pairCount || frame + pairCount >= std::ssize(samples))
        return samples[std::max(frame, 0L)];
    float sum = 0;
    for (int pair = 0; pair < pairCount; ++pair)
        sum += weights[pair] * (samples[frame - pair] + samples[frame + 1 + pair]);
    return sum;
}

// Returns the mean level of a sound, without its pauses.
float LevelWhilePlaying(const Stereo& sound)
{
    constexpr Frame block = SampleRate / 20;
    std::vector<float> powers(sound.Frames() / block + 1);
    for (const Channel& side : sound.Sides)
        for (Frame frame = 0; frame < sound.Frames(); ++frame)
            powers[frame / block] += side[frame] * side[frame] / (2 * block);

    const float quietest = std::ranges::max(powers) / 100;
    std::erase_if(powers, [&](float power) { return power < quietest; });
    float sum = 0;
    for (const float power : powers)
        sum += power;
    return std::sqrt(sum / powers.size());
}

// Returns for each position the lowest of the values that are at most `reach` positions away.
Channel LeastNearby(const Channel& values, Frame reach)
{
    const Frame count = std::ssize(values);
    Channel least(count);
    std::deque<Frame> rising;
    for (Frame ahead = 0; ahead < count + reach; ++ahead) {
        if (ahead < count) {
            while (!rising.empty() && values[rising.back()] >= values[ahead])
                rising.pop_back();
            rising.push_back(ahead);
        }
        if (rising.front() < ahead - 2 * reach)
            rising.pop_front();
        if (ahead >= reach)
            least[ahead - reach] = values[rising.front()];
    }
    return least;
}

} // namespace

void Saturate(Stereo& sound, float amount)
{
    const float peak = sound.Peak();
    const float drive = 1 + 4 * amount;
    const float makeUp = peak * 0.7f / std::tanh(drive * 0.7f);
    const auto bend = [&](float sample) { return std::tanh(drive * sample / peak) * makeUp; };

    // The distortion is calculated at twice the sample rate. Otherwise, overtones that are too high for the sample rate
    // would appear as wrong, lower tones.
    for (Channel& side : sound.Sides) {
        Channel between(side.size());
        for (Frame frame = 0; frame < sound.Frames(); ++frame)
            between[frame] = bend(Midpoint(side, frame));
        for (Frame frame = 0; frame < sound.Frames(); ++frame)
            side[frame] = (bend(side[frame]) + Midpoint(between, frame - 1)) / 2;
    }
}

void RoundPeaks(Stereo& sound, float crestDecibels)
{
    const float ceiling = LevelWhilePlaying(sound) * FromDecibels(crestDecibels);
    const float knee = 0.6f * ceiling;
    for (Channel& side : sound.Sides)
        for (float& sample : side)
            if (const float over = std::abs(sample) - knee; over > 0)
                sample = std::copysign(knee + (ceiling - knee) * std::tanh(over / (ceiling - knee)), sample);
}

void Compress(Stereo& sound, const Compression& compression)
{
    constexpr Frame step = 8;
    constexpr float kneeDecibels = 4;
    const float attack = Decay(1000 * ToSeconds(step), compression.AttackMs);
    const float release = Decay(1000 * ToSeconds(step), compression.ReleaseMs);

    float level = 0;
    float reduction = 0;
    float gain = 1;
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        level = std::max({sound.PeakAt(frame), level * 0.9995f, NoiseFloor});
        if (frame % step == 0) {
            const float over = ToDecibels(level) - compression.ThresholdDecibels;
            const float intoKnee = std::max(over + kneeDecibels, 0.0f);
            const float excess = over > kneeDecibels ? over : intoKnee * intoKnee / (4 * kneeDecibels);
            const float wanted = excess * (1 - 1 / compression.Ratio);
            reduction = std::lerp(wanted, reduction, wanted > reduction ? attack : release);
            gain = FromDecibels(-reduction);
        }
        sound.Scale(frame, gain);
    }
}

// Keeps all peaks below the ceiling. The gain falls 2 ms before each peak, and rises slowly after it. Then the gain of
// each frame is averaged with the gains up to 1 ms before and after it, so that it never jumps. Around a peak, all of
// these gains are low enough, and so is their average.
void Limit(Stereo& sound, float ceilingDecibels)
{
    constexpr Frame reach = 2 * SamplesPerMs;
    const float ceiling = FromDecibels(ceilingDecibels);
    Channel gains = TruePeaksOf(sound);
    for (float& gain : gains)
        gain = ceiling / std::max(gain, ceiling);
    gains = LeastNearby(gains, reach);

    const float release = Decay(ToSeconds(1), 0.06f);
    std::vector<double> sums(gains.size() + 1);
    float held = 1;
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        held = std::min(gains[frame], 1 - (1 - held) * release);
        sums[frame + 1] = sums[frame] + held;
    }
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        const Frame from = std::max(frame - reach / 2, 0L);
        const Frame to = std::min(frame + reach / 2 + 1, sound.Frames());
        sound.Scale(frame, static_cast<float>((sums[to] - sums[from]) / (to - from)));
    }
}

} // namespace Compose
