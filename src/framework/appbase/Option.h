#pragma once

#include "engine/tasks/Task.h"
#include "framework/savedata/SaveData.h"

#include <array>
#include <vector>

// The player's settings for sound and display.
struct Option : Orvel::SaveData::SaveData<Option> {
    static constexpr float DefaultVolume = 0.7f;
    static constexpr int VolumeCount = 9;
    static constexpr std::array Resolutions{1.0f, 0.8f, 0.6f, 0.4f};
    static constexpr std::array FrameRate{60, 30};

    // By sound category.
    std::vector<float> Volumes = std::vector(VolumeCount, DefaultVolume);
    // By how much the sound comes late, in milliseconds.
    int Latency = 0;
    // For the screens outside lives.
    int OutGameFrameRateIndex = 0;
    int OutGameResolutionIndex = 0;

    // Read at its first use. An entry that cannot be read counts as the defaults.
    static Option& Current();

    void ApplyVolumes() const;
    void ApplyOutGameDisplaySetting() const;
    // Drops a latency that was only estimated, and tells the player where to set it.
    static Task<> MigrateAsync();

    static const RecordTable<Option>& Describe();

private:
    // Only in records of an earlier release, which guessed the latency.
    bool _isEstimated = false;
};
