#pragma once

#include "engine/audio/sheet/CueSheetBuilder.h"

#include <filesystem>

// Sounds for tests to play, and ways to measure what comes out.
namespace Engine::TestSounds {

// Both in one channel.
Waveform Sine(float hertz, int lengthMs, float amplitude = 0.5f);
Waveform Level(float level, int lengthMs);

// A cue that holds one level: the level of the output then tells which cues play, and how loud.
struct LevelCue {
    int Id = 0;
    std::string Name;
    float Level = 0.5f;
    int LengthMs = 1000; // or `Cue::Endless`
    int Category = SoundCategory::Music;

    bool operator==(const LevelCue&) const = default;
};

// Put the sheet's file where a download would.
void InstallSheet(std::string_view name, const Bytes& file);
void InstallSheet(std::string_view name, const std::vector<LevelCue>& cues, std::uint64_t key = 0);
Bytes BuildSheet(const std::vector<LevelCue>& cues, std::uint64_t key = 0);

// Of the game's mixer: the left channel of the latest sample, and the cues that sound, oldest first.
float OutputLevel();
std::vector<int> PlayingCueIds();

// Of the left channel.
float RootMeanSquare(std::span<const StereoSample> samples);
float Frequency(std::span<const StereoSample> samples);

} // namespace Engine::TestSounds
