#pragma once

#include "engine/audio/device/DeviceClock.h"

#include <chrono>
#include <memory>
#include <mutex>

namespace Engine {

class Mixer;

// The machine's sound output. While it is open, it requests samples on a thread of its own. It plays silence until
// Play() gives it a mixer.
class AudioDevice {
public:
    using Moment = std::chrono::steady_clock::time_point;

    // Sets an environment variable for PulseAudio. This is not safe while other threads read the environment. So call
    // this function on the main thread, before the first device is opened. Open() runs on another thread, and cannot do
    // it.
    static void Prepare();
    // Returns null when the machine has no sound output. Opening and closing wait for the sound server. If the server
    // hangs, they never return.
    static std::unique_ptr<AudioDevice> Open();
    ~AudioDevice();
    // Must be the last call on a thread that was started to open or close a device, otherwise some memory leaks.
    static void LeaveThread();

    // The delay of the device: how many samples it has already requested, but not yet played at `moment`. Empty while
    // the device does not run: just after it was opened, and once it was unplugged or its sound server has ended.
    std::optional<std::int64_t> DelayAt(Moment moment) const;

    // From now on the device renders the mixer. Nothing else may render it until Stop() is called.
    void Play(Mixer& mixer);
    void Stop();
    // Returns which sample of the mixer's output is heard at `moment`, counted like Mixer::HeardTime(). Empty unless
    // the device runs and has a mixer.
    std::optional<std::int64_t> HeardAt(Moment moment) const;

private:
    explicit AudioDevice(int queuedSamples) : _clock(queuedSamples) {}

    static std::unique_ptr<AudioDevice> OpenWith(const std::string& driver);
    std::optional<std::int64_t> Delay(Moment moment) const;
    bool IsLost() const;
    static void Fill(void* device, std::uint8_t* bytes, int byteCount);

    std::uint32_t _id = 0;
    mutable std::mutex _mutex;
    Mixer* _mixer = nullptr;
    std::int64_t _askedSamples = 0;
    DeviceClock _clock;
};

} // namespace Engine
