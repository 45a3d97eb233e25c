#pragma once

#include "engine/audio/device/AudioDevice.h"

#include <future>

namespace Engine {

// Keeps a mixer running, and tells it once per frame how much of it has been heard. Without a device the machine's
// clock stands in for it, so that a song goes on in time when the headphones are pulled out, and when they come back.
class SoundOutput {
public:
    using Moment = AudioDevice::Moment;

    explicit SoundOutput(Mixer& mixer);
    ~SoundOutput();

    // A frame of the stepped clock: exactly this many samples, and no device.
    void Step(int samples);
    // A frame that began at `now`, in real time.
    void FollowRealTime(Moment now);

private:
    void KeepDeviceOpen(Moment now);
    void CloseDevice();
    void FollowClock(Moment now);
    void RenderUntil(std::int64_t time);

    Mixer& _mixer;
    std::unique_ptr<AudioDevice> _device;
    std::future<std::unique_ptr<AudioDevice>> _changing; // while one is being opened or closed
    Moment _nextTry{};
    std::optional<Moment> _heardUntil;
};

} // namespace Engine
