#pragma once

#include "engine/audio/sheet/Recording.h"

#include <vector>

namespace Engine {

// Uncompressed sound in memory, with 16-bit samples: one channel, or left and right alternating.
class PcmRecording final : public Recording {
public:
    PcmRecording(int channels, std::vector<std::int16_t> samples);

    std::int64_t Length() const override;
    std::unique_ptr<RecordingReader> Open() const override;

private:
    class Reader;

    int _channels;
    std::vector<std::int16_t> _samples;
};

} // namespace Engine
