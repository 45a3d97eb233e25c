#pragma once

#include "engine/audio/sheet/Recording.h"

#include <vector>

namespace Engine {

// Sound that lies in memory as 16-bit samples, in one channel or two that take turns.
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
