#pragma once

#include "engine/audio/sheet/Cue.h"

namespace Engine {

// The samples of a cue from some place on, with its loop laid out end to end.
class CueStream {
public:
    CueStream(const Cue& cue, std::int64_t start, bool loops);

    // Before the beginning and behind the end is silence.
    void Read(std::span<StereoSample> samples);
    // The place at which the cue is over; out of reach when it loops.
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
