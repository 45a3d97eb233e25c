#include "engine/audio/device/DeviceClock.h"

#include "engine/audio/AudioFormat.h"

#include <cmath>

namespace Engine {

void DeviceClock::NoteRequest(double seconds, std::int64_t time, int count)
{
    constexpr double Lean = 0.01;
    // More than this is no jitter: the device has run dry, or the machine has slept.
    constexpr double LargestJitter = 60 * SamplesPerMs;

    // A device asks for a block when it begins to play the one before.
    const double measured = static_cast<double>(time - count) - seconds * SampleRate;
    if (!_timeAtZero || std::abs(measured - *_timeAtZero) > LargestJitter)
        _timeAtZero = measured;
    else
        *_timeAtZero += (measured - *_timeAtZero) * Lean;
}

std::int64_t DeviceClock::HeardAt(double seconds) const
{
    return _timeAtZero ? std::llround(*_timeAtZero + seconds * SampleRate) : 0;
}

} // namespace Engine
