#pragma once

#include "engine/audio/device/DeviceClock.h"

#include <chrono>
#include <memory>
#include <mutex>

namespace Engine {

class Mixer;

// The machine's sound output. While it is open, a thread of its own asks for samples. They are silence until it is
// given a mixer.
class AudioDevice {
public:
    using Moment = std::chrono::steady_clock::time_point;

    // On the main thread, before the first is opened: it changes the environment, which opening must not do beside
    // others who read it.
    static void Prepare();
    // Null when the machine has none. Opening and closing last as long as the sound server likes, and one that hangs
    // never answers.
    static std::unique_ptr<AudioDevice> Open();
    ~AudioDevice();
    // The last call of a thread that was made to open or close one, or it would leave some memory behind.
    static void LeaveThread();

    // How many samples it still holds that are heard before those for which it asks next. Nothing unless it runs:
    // neither just after opening, nor once it has been unplugged or its server has ended.
    std::optional<std::int64_t> DelayAt(Moment moment) const;

    // From now on it renders the mixer, which nobody else may do until it is stopped.
    void Play(Mixer& mixer);
    void Stop();
    // The mixer's time that is heard at that moment. Nothing unless it runs and plays.
    std::optional<std::int64_t> HeardAt(Moment moment) const;

private:
    explicit AudioDevice(int queuedSamples) : _clock(queuedSamples) {}

    static std::unique_ptr<AudioDevice> OpenWith(const std::string& driver);
    std::optional<std::int64_t> Delay(Moment moment) const;
    bool HasGone() const;
    static void Fill(void* device, std::uint8_t* bytes, int byteCount);

    std::uint32_t _id = 0;
    mutable std::mutex _mutex;
    Mixer* _mixer = nullptr;
    std::int64_t _askedSamples = 0; // by which its clock counts
    DeviceClock _clock;
};

} // namespace Engine
