#pragma once

#include "engine/audio/AudioFormat.h"

#include <memory>
#include <span>

namespace Engine {

// One listener's place in a recording. Never throws, for it runs on the device's thread.
class RecordingReader {
public:
    virtual ~RecordingReader() = default;

    virtual void Seek(std::int64_t sample) = 0;
    // Fills all of `samples`; what lies behind the end or is damaged is silence.
    virtual void Read(std::span<StereoSample> samples) = 0;
};

// Stored sound, however it is coded. Any number of voices read it side by side.
class Recording {
public:
    virtual ~Recording() = default;

    virtual std::int64_t Length() const = 0;
    // The reader must not outlive the recording.
    virtual std::unique_ptr<RecordingReader> Open() const = 0;
};

} // namespace Engine
