#pragma once

#include "engine/audio/AudioFormat.h"

#include <cstdint>
#include <optional>

namespace Engine {

// Tells which sample a device is playing, from the moments at which it asked for blocks. Those moments jitter by
// milliseconds, which notes would show, so the clock runs evenly and only leans towards them. It learns the device's
// pace too: ahead of a slow one it would run into what has not been mixed yet, and move on block by block.
class DeviceClock {
public:
    // A sound server has `queued` samples waiting once it got a block. Otherwise a block waits for the one before it.
    explicit DeviceClock(int queued = 0) : _queued(queued) {}

    // At `seconds` the device asked for `count` samples, the first of them being number `time`.
    void NoteRequest(double seconds, std::int64_t time, int count);
    // The sample that is heard at `seconds`. Nothing until the device has kept asking for a while, and once it has
    // stopped.
    std::optional<std::int64_t> HeardAt(double seconds) const;

private:
    struct Moment {
        double seconds;
        double heard;
    };

    double Predict(double seconds) const { return _anchor->heard + (seconds - _anchor->seconds) * _samplesPerSecond; }

    int _queued;
    std::optional<Moment> _anchor;
    double _samplesPerSecond = SampleRate;
    double _lastRequestSeconds = 0;
    double _asksSinceSeconds = 0;
    int _burst = 0; // the samples asked for at that moment
    bool _knowsBurst = false;
};

} // namespace Engine
