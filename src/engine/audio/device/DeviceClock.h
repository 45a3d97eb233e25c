#pragma once

#include "engine/audio/AudioFormat.h"

#include <cstdint>
#include <optional>

namespace Engine {

// Estimates which sample a device is playing, from the times at which it requested blocks. These times vary by
// milliseconds, which would be visible in the movement of notes. So the clock runs evenly, and each request corrects it
// only a little.
//
// The clock also learns the device's real sample rate. If it assumed too high a rate, it would get ahead of the device,
// up to the end of what the mixer has rendered. There it would wait for each new block, and notes would move in jerks.
class DeviceClock {
public:
    // `queued` is the number of samples in the queue of the sound server, just after the server has received a block.
    // For a device without such a queue, pass 0. The clock then assumes that the device requests a block when it begins
    // to play the previous one.
    explicit DeviceClock(int queued = 0) : _queued(queued) {}

    // Reports that the device requested `count` samples at `seconds`. `time` is the index of the first of these
    // samples, counted from the device's first request.
    void NoteRequest(double seconds, std::int64_t time, int count);
    // The index of the sample that is heard at `seconds`. Empty until the device has made requests for a while, and
    // when it has stopped making them.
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
    int _burst = 0; // how many samples were requested in the latest burst of requests
    bool _knowsBurst = false;
};

} // namespace Engine
