#pragma once

#include "engine/audio/sheet/CueSheetBuilder.h"

#include <filesystem>

// Sounds for tests to play, and ways to measure what comes out.
namespace Engine::TestSounds {

// Sine() and Level() return a sound with one channel.
Waveform Sine(float hertz, int lengthMs, float amplitude = 0.5f);
Waveform Level(float level, int lengthMs);

// A cue whose samples all have the same level. So the level of the output tells which cues are playing, and how loud.
struct LevelCue {
    int Id = 0;
    std::string Name;
    float Level = 0.5f;
    int LengthMs = 1000; // or `Cue::Endless`
    int Category = SoundCategory::Music;

    bool operator==(const LevelCue&) const = default;
};

// InstallSheet() writes a cue sheet to the folder where the game stores downloaded sheets. BuildSheet() only returns
// the content of such a file.
void InstallSheet(std::string_view name, const Bytes& file);
void InstallSheet(std::string_view name, const std::vector<LevelCue>& cues, std::uint64_t key = 0);
Bytes BuildSheet(const std::vector<LevelCue>& cues, std::uint64_t key = 0);

// OutputLevel() returns the left channel of the latest sample of the game's mixer. PlayingCueIds() returns the ids
// of the cues that are playing on this mixer, oldest first.
float OutputLevel();
std::vector<int> PlayingCueIds();

// RootMeanSquare() and Frequency() measure the left channel.
float RootMeanSquare(std::span<const StereoSample> samples);
float Frequency(std::span<const StereoSample> samples);

} // namespace Engine::TestSounds
