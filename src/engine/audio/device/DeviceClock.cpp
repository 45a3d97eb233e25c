#include "engine/audio/device/DeviceClock.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace Engine {
namespace {

// A device that makes no request for longer than this has stopped. The largest usual buffer lasts 170 ms.
constexpr double LongestWaitSeconds = 0.25;

} // namespace

void DeviceClock::NoteRequest(double seconds, std::int64_t time, int count)
{
    constexpr double Lean = 0.01;
    // How strongly each request corrects the estimated sample rate. With a greater value, the estimate would oscillate.
    constexpr double PaceLean = Lean * Lean / 4;
    constexpr double LargestPaceError = 0.15 * SampleRate;
    // The largest error, in samples, that counts as jitter. A greater error means that the device has run out of
    // samples, or that the machine was asleep. The clock then starts anew.
    constexpr double LargestJitter = 60 * SamplesPerMs;

    // A device with a large buffer requests several blocks in one go, much faster than it plays them. Such a burst
    // counts as one request.
    const double sinceLast = seconds - std::exchange(_lastRequestSeconds, seconds);
    if (sinceLast > LongestWaitSeconds)
        _asksSinceSeconds = seconds;
    if (_anchor && sinceLast * SampleRate < count / 4) {
        _burst += count;
        return;
    }

    // A device requests new samples when it begins to play those of its previous request. So the new samples are heard
    // `delay` samples later, when the previous ones are over. If the previous request was smaller than the new one, or
    // there was none, `delay` is the size of the new one.
    const int delay = std::max(std::exchange(_burst, count), count);
    const double measured = static_cast<double>(time - std::max(delay, _queued - count));
    const bool isGuess = !std::exchange(_knowsBurst, _anchor.has_value());
    const double error = isGuess ? 0 : measured - Predict(seconds);
    if (isGuess || std::abs(error) > LargestJitter) {
        _anchor = {seconds, measured};
        return;
    }
    _anchor = {seconds, Predict(seconds) + error * Lean};
    _samplesPerSecond = std::clamp(_samplesPerSecond + error * PaceLean * SampleRate / delay,
                                   SampleRate - LargestPaceError, SampleRate + LargestPaceError);
}

std::optional<std::int64_t> DeviceClock::HeardAt(double seconds) const
{
    // Some outputs request a whole queue of samples when they are opened, and then play nothing for two seconds. So the
    // time is unknown until the device has kept requesting samples for a while.
    const bool keepsAsking = _lastRequestSeconds - _asksSinceSeconds > LongestWaitSeconds;
    if (!keepsAsking || seconds - _lastRequestSeconds > LongestWaitSeconds)
        return std::nullopt;
    return std::llround(Predict(seconds));
}

} // namespace Engine
