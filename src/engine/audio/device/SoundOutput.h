#pragma once

#include "engine/audio/device/AudioDevice.h"

#include <chrono>

namespace Engine {

// Keeps a mixer running, and tells it once per frame how much of it has been heard.
class SoundOutput {
public:
    explicit SoundOutput(Mixer& mixer) : _mixer(mixer) {}

    // A frame of the stepped clock: exactly this many samples, and no device.
    void Step(int samples);
    using SteadyClock = std::chrono::steady_clock;

    // A frame that began at `now`, in real time: by the device, or by the machine's clock when there is none.
    void FollowRealTime(SteadyClock::time_point now);

private:
    void Render(std::int64_t samples);

    Mixer& _mixer;
    std::unique_ptr<AudioDevice> _device;
    bool _hasTriedDevice = false;
    std::optional<SteadyClock::time_point> _renderedUntil;
};

} // namespace Engine
