#include "debug/robot/SongEar.h"

#include "engine/audio/Audio.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/sheet/CueSheet.h"
#include "live/sound/LiveTimeline.h"

namespace {

constexpr int WindowSamples = 1024;

std::vector<float> Mono(std::span<const StereoSample> samples)
{
    std::vector<float> mono;
    for (const StereoSample sample : samples)
        mono.push_back(sample.Left + sample.Right);
    return mono;
}

} // namespace

void SongEar::Listen(const LiveSection& section, double songTime)
{
    // Listen() compares a piece of the output with the recording. The piece begins this many samples before
    // HeardSamples(). It ends LongestLead before HeardSamples(), because that time is an estimate, and the mixer may
    // not have rendered the output up to there yet.
    constexpr std::int64_t Ago = Mixer::LongestLead + WindowSamples;
    std::array<StereoSample, WindowSamples> heard;
    Audio::GetMixer().ReadOutput(Audio::HeardSamples() - Ago, heard);
    _moments.push_back({section.Chart->Acb->Find(0)->Sound, std::llround(songTime * SampleRate) - Ago, Mono(heard)});
}

std::vector<double> SongEar::ErrorsMs() const
{
    std::vector<double> errors;
    for (const Moment& moment : _moments)
        if (const std::optional<int> shift = FindShift(moment))
            errors.push_back(std::abs(static_cast<double>(*shift)) / SamplesPerMs);
    return errors;
}

// Returns how far the sound that was heard was ahead of the live's clock, in samples. Empty when the song's recording
// contains nothing similar near the place that the clock showed.
std::optional<int> SongEar::FindShift(const Moment& moment)
{
    constexpr int Reach = 12 * SamplesPerMs;
    constexpr float LeastLikeness = 0.95f;

    std::array<StereoSample, WindowSamples + 2 * Reach> recording;
    const auto reader = moment.Song->Open();
    reader->Seek(std::max<std::int64_t>(moment.Start - Reach, 0));
    reader->Read(recording);
    const std::vector<float> song = Mono(recording);

    const auto energyOf = [](const float* samples) {
        float energy = 0;
        for (int i = 0; i < WindowSamples; ++i)
            energy += samples[i] * samples[i];
        return energy;
    };
    const float heardEnergy = energyOf(moment.Heard.data());
    float energy = energyOf(song.data());

    std::optional<int> best;
    float bestLikeness = LeastLikeness;
    for (int start = 0; start <= 2 * Reach; ++start) {
        float product = 0;
        for (int i = 0; i < WindowSamples; ++i)
            product += song[start + i] * moment.Heard[i];
        const float likeness = product / std::sqrt(std::max(energy, 0.0f) * heardEnergy + 1e-6f);
        if (likeness > bestLikeness) {
            bestLikeness = likeness;
            best = start - Reach;
        }
        if (start < 2 * Reach)
            energy += song[start + WindowSamples] * song[start + WindowSamples] - song[start] * song[start];
    }
    return best;
}
