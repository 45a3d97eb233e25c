#pragma once

#include "engine/audio/device/DeviceClock.h"

#include <chrono>
#include <memory>
#include <mutex>

namespace Engine {

class Mixer;

// The machine's sound output. While it is open it renders the mixer, on a thread of its own.
class AudioDevice {
public:
    // Null when the machine has none.
    static std::unique_ptr<AudioDevice> Open(Mixer& mixer);
    ~AudioDevice();

    // The mixer's time that is heard at that moment.
    std::int64_t HeardAt(std::chrono::steady_clock::time_point moment) const;
    // False once it has been unplugged.
    bool IsWorking() const;

private:
    AudioDevice(Mixer& mixer, int queuedSamples) : _mixer(mixer), _clock(queuedSamples) {}

    static void Fill(void* device, std::uint8_t* bytes, int byteCount);

    Mixer& _mixer;
    std::uint32_t _id = 0;
    mutable std::mutex _clockMutex;
    DeviceClock _clock;
};

} // namespace Engine
