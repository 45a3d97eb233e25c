#include "engine/audio/testing/TestSounds.h"

#include "core/Files.h"
#include "core/Places.h"
#include "engine/audio/Audio.h"
#include "engine/audio/CueSheets.h"
#include "engine/audio/mixer/Mixer.h"

#include <numbers>

namespace Engine::TestSounds {

Waveform Sine(float hertz, int lengthMs, float amplitude)
{
    Waveform sound = Level(0, lengthMs);
    float* samples = sound.Samples.data();
    for (int i = 0; i < lengthMs * SamplesPerMs; ++i)
        samples[i] = amplitude * static_cast<float>(std::sin(2 * std::numbers::pi * hertz * i / SampleRate));
    return sound;
}

Waveform Level(float level, int lengthMs)
{
    return {1, std::vector<float>(lengthMs * SamplesPerMs, level)};
}

Bytes BuildSheet(const std::vector<LevelCue>& cues, std::uint64_t key)
{
    // Keeps the builders, which contain the encoded sounds. Encoding a song takes longer than many tests, and tests
    // often install the same sheet under thirty names.
    static std::vector<std::pair<std::vector<LevelCue>, CueSheetBuilder>> sheets;
    for (const auto& [content, builder] : sheets)
        if (content == cues)
            return builder.Build(key);

    CueSheetBuilder& builder = sheets.emplace_back(cues, CueSheetBuilder()).second;
    for (const LevelCue& cue : cues) {
        const bool isEndless = cue.LengthMs == Cue::Endless;
        builder.Add({.Id = cue.Id, .Name = cue.Name, .Category = cue.Category, .IsEndless = isEndless},
                    Level(cue.Level, isEndless ? 100 : cue.LengthMs));
    }
    return builder.Build(key);
}

void InstallSheet(std::string_view name, const Bytes& file)
{
    WriteFile(Places::Persistent() / CueSheets::RelativePathOf(name), file);
}

void InstallSheet(std::string_view name, const std::vector<LevelCue>& cues, std::uint64_t key)
{
    InstallSheet(name, BuildSheet(cues, key));
}

float OutputLevel()
{
    const Mixer& mixer = Audio::GetMixer();
    StereoSample latest;
    mixer.ReadOutput(mixer.RenderedTime() - 1, {&latest, 1});
    return latest.Left;
}

std::vector<int> PlayingCueIds()
{
    const Mixer& mixer = Audio::GetMixer();
    const auto lock = mixer.Lock();
    std::vector<int> ids;
    for (const auto& voice : mixer.Voices())
        if (!voice->IsOver())
            ids.push_back(voice->PlayedCue().Id);
    return ids;
}

float RootMeanSquare(std::span<const StereoSample> samples)
{
    double sum = 0;
    for (const StereoSample sample : samples)
        sum += sample.Left * sample.Left;
    return static_cast<float>(std::sqrt(sum / static_cast<double>(samples.size())));
}

float Frequency(std::span<const StereoSample> samples)
{
    int rises = 0;
    for (std::size_t i = 1; i < samples.size(); ++i)
        rises += samples[i - 1].Left < 0 && samples[i].Left >= 0;
    return static_cast<float>(rises) * SampleRate / static_cast<float>(samples.size());
}

} // namespace Engine::TestSounds
