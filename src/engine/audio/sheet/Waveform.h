#pragma once

#include <cstdint>
#include <vector>

namespace Engine {

// Uncompressed sound at `SampleRate`: one channel, or left and right alternating. Samples run from -1 to 1.
struct Waveform {
    int Channels = 2;
    std::vector<float> Samples;

    std::int64_t Length() const { return static_cast<std::int64_t>(Samples.size()) / Channels; }
};

} // namespace Engine
