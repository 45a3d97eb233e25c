#include "engine/audio/device/DeviceClock.h"

#include "engine/audio/AudioFormat.h"

#include <cmath>
#include <utility>

namespace Engine {

void DeviceClock::NoteRequest(double seconds, std::int64_t time, int count)
{
    constexpr double Lean = 0.01;
    // More than this is no jitter: the device has run dry, or the machine has slept.
    constexpr double LargestJitter = 60 * SamplesPerMs;

    // A device with a large buffer asks for several blocks in one go, much quicker than it plays them.
    const double sinceLast = seconds - std::exchange(_lastRequestSeconds, seconds);
    if (_timeAtZero && sinceLast * SampleRate < count / 4) {
        _burst += count;
        return;
    }

    // It asks when it begins to play what it was given the last time.
    const int delay = std::max(std::exchange(_burst, count), count);
    const double measured = static_cast<double>(time - delay) - seconds * SampleRate;
    const bool isGuess = !std::exchange(_knowsBurst, _timeAtZero.has_value());
    if (isGuess || std::abs(measured - *_timeAtZero) > LargestJitter)
        _timeAtZero = measured;
    else
        *_timeAtZero += (measured - *_timeAtZero) * Lean;
}

std::int64_t DeviceClock::HeardAt(double seconds) const
{
    return _timeAtZero ? std::llround(*_timeAtZero + seconds * SampleRate) : 0;
}

} // namespace Engine
