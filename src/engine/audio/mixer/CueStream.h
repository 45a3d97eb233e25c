#pragma once

#include "engine/audio/sheet/Cue.h"

namespace Engine {

// Reads the samples of a cue from any position on. If the cue loops, its loop is repeated without end.
class CueStream {
public:
    CueStream(const Cue& cue, std::int64_t start, bool loops);

    // Gives silence before the beginning of the cue and after its end.
    void Read(std::span<StereoSample> samples);
    // The position at which the cue ends. If it loops, this is the greatest possible number.
    std::int64_t End() const;

private:
    std::shared_ptr<const Recording> _recording;
    std::unique_ptr<RecordingReader> _reader;
    bool _loops;
    std::int64_t _loopStart;
    std::int64_t _loopEnd;
    std::int64_t _position;
};

} // namespace Engine
