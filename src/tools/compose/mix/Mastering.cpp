#include "tools/compose/mix/Mastering.h"

#include "tools/compose/dsp/Filter.h"
#include "tools/compose/mix/Dynamics.h"
#include "tools/compose/mix/Loudness.h"

#include <numeric>

namespace Compose {
namespace {

constexpr int OctaveCount = 10;
using Octaves = std::array<float, OctaveCount>;
constexpr Octaves CentreHertz{31.5f, 63, 125, 250, 500, 1000, 2000, 4000, 8000, 16000};
constexpr Octaves WantedDecibels{-9, 0, -1.5f, -4.5f, -6.5f, -8, -10, -12, -14.5f, -20};

// Makes sections with less energy a little softer, so that a chorus stands out.
void RideSections(const Song& song, Stereo& sound)
{
    const auto gainOf = [](const Section& section) { return FromDecibels(section.Energy - 3); };
    auto section = song.Sections.begin();
    float gain = gainOf(*section);
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        if (frame % ControlFrames == 0) {
            if (section + 1 != song.Sections.end() && ToSeconds(frame) + 0.01 >= song.SecondsAt(section->EndBeat))
                ++section;
            gain = std::lerp(gain, gainOf(*section), 0.03f);
        }
        sound.Scale(frame, gain);
    }
}

// A filter that lets only one octave through. The lowest octave includes everything below it, and the highest
// everything above it.
class OctaveBand {
public:
    explicit OctaveBand(int octave) : _isLowest(octave == 0), _isHighest(octave == OctaveCount - 1)
    {
        const float centre = CentreHertz[octave];
        if (_isLowest || _isHighest)
            _stages.fill(Filter(centre * (_isLowest ? 1.4f : 0.7f), 0.8f));
        else
            _stages = {Filter(0.82f * centre, 2), Filter(centre, 2), Filter(1.22f * centre, 2)};
    }

    float Run(float sample)
    {
        for (Filter& stage : _stages)
            sample = _isLowest ? stage.LowPass(sample) : _isHighest ? stage.HighPass(sample) : stage.BandPass(sample);
        return sample;
    }

private:
    bool _isLowest;
    bool _isHighest;
    std::array<Filter, 3> _stages;
};

Octaves AroundTheirMean(Octaves decibels)
{
    const float mean = std::accumulate(decibels.begin() + 1, decibels.end() - 1, 0.0f) / (OctaveCount - 2);
    for (float& value : decibels)
        value -= mean;
    return decibels;
}

// Returns the level of each octave in decibels. 0 dB is the mean level of the octaves, without the lowest and the
// highest one. The sound is divided into blocks of 0.2 seconds, and only the louder half of these blocks is measured.
Octaves BalanceOf(const Stereo& sound)
{
    struct Block {
        float Power = 0;
        Octaves Powers{};
    };
    constexpr Frame blockLength = SampleRate / 5;
    std::vector<Block> blocks(sound.Frames() / blockLength + 1);
    std::vector<OctaveBand> bands;
    for (int octave = 0; octave < OctaveCount; ++octave)
        bands.emplace_back(octave);

    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        const float middle = (sound.At(frame).Left + sound.At(frame).Right) / 2;
        Block& block = blocks[frame / blockLength];
        block.Power += middle * middle;
        for (int octave = 0; octave < OctaveCount; ++octave) {
            const float sample = bands[octave].Run(middle);
            block.Powers[octave] += sample * sample;
        }
    }

    std::ranges::sort(blocks, {}, &Block::Power);
    Octaves sums{};
    for (const Block& block : std::span(blocks).subspan(blocks.size() / 2))
        std::ranges::transform(sums, block.Powers, sums.begin(), std::plus());
    for (float& sum : sums)
        sum = ToDecibels(std::sqrt(sum));
    return AroundTheirMean(sums);
}

// Brings the levels of the octaves closer to the wanted balance. `share` is the part of the difference that is
// corrected. The filter for each octave adds or removes at most 3 dB.
void LeanTowardsWantedBalance(float share, Stereo& sound)
{
    const Octaves present = BalanceOf(sound);
    const Octaves wanted = AroundTheirMean(WantedDecibels);
    for (Channel& side : sound.Sides) {
        Filter rumble(24, 0.7f);
        std::array<Filter, OctaveCount> bells;
        Octaves gains;
        for (int octave = 0; octave < OctaveCount; ++octave) {
            bells[octave].Tune(CentreHertz[octave], 1.1f);
            gains[octave] = FromDecibels(std::clamp(share * (wanted[octave] - present[octave]), -3.0f, 3.0f));
        }
        for (float& sample : side) {
            sample = rumble.HighPass(sample);
            for (int octave = 0; octave < OctaveCount; ++octave)
                sample = bells[octave].Bell(sample, gains[octave]);
        }
    }
}

void CentreTheBass(Stereo& sound)
{
    Filter lowCut(110, 0.7f);
    for (Frame frame = 0; frame < sound.Frames(); ++frame) {
        const auto [left, right] = sound.At(frame);
        const float middle = (left + right) / 2;
        const float side = lowCut.HighPass((left - right) / 2);
        sound.Set(frame, {middle + side, middle - side});
    }
}

// Brings the sound to this loudness. The compressor and the limiter make the sound a little softer than the gain alone
// would. So the gain is corrected in three rounds, each of which starts from the untouched sound.
void BringToLoudness(float loudness, Stereo& sound)
{
    const Stereo untouched = sound;
    float decibels = 0;
    for (int round = 0; round < 3; ++round) {
        decibels += loudness - LoudnessOf(sound);
        sound = untouched;
        sound.Scale(FromDecibels(decibels));
        Compress(sound, {loudness + 5, 1.8f, 25, 160});
        Limit(sound, CeilingDecibels);
    }
}

} // namespace

void Master(const Song& song, float loudness, Stereo& sound)
{
    RideSections(song, sound);
    LeanTowardsWantedBalance(song.Mix.Number("lean", 0.6f), sound);
    CentreTheBass(sound);
    BringToLoudness(loudness, sound);
}

} // namespace Compose
