#pragma once

#include <cstdint>
#include <vector>

namespace Engine {

// Uncompressed sound at `SampleRate`: one channel, or two with left and right taking turns. Full scale is 1.
struct Waveform {
    int Channels = 2;
    std::vector<float> Samples;

    std::int64_t Length() const { return static_cast<std::int64_t>(Samples.size()) / Channels; }
};

} // namespace Engine
