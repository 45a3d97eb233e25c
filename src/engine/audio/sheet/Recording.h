#pragma once

#include "engine/audio/AudioFormat.h"

#include <memory>
#include <span>

namespace Engine {

// Reads a recording. Each reader has a position of its own, so every voice needs its own reader. Must never throw,
// because it runs on the audio device's thread.
class RecordingReader {
public:
    virtual ~RecordingReader() = default;

    virtual void Seek(std::int64_t sample) = 0;
    // Fills all of `samples`, with silence after the recording's end and where its data is damaged.
    virtual void Read(std::span<StereoSample> samples) = 0;
};

// A stored sound, whatever its coding. Any number of voices can read it at the same time.
class Recording {
public:
    virtual ~Recording() = default;

    virtual std::int64_t Length() const = 0;
    // The reader must not outlive the recording.
    virtual std::unique_ptr<RecordingReader> Open() const = 0;
};

} // namespace Engine
