#pragma once

#include "engine/audio/device/AudioDevice.h"

#include <future>

namespace Engine {

// Keeps a mixer running, and tells it once per frame how much of its output has been heard. Without an audio device,
// the machine's clock decides how much that is. So a song keeps its time when the headphones are pulled out, and when
// they are plugged in again.
class SoundOutput {
public:
    using Moment = AudioDevice::Moment;

    explicit SoundOutput(Mixer& mixer);
    ~SoundOutput();

    // Advances by a frame of the stepped clock: renders exactly this many samples, without a device.
    void Step(int samples);
    // Advances in real time. `now` is the time at which the current frame began.
    void FollowRealTime(Moment now);

private:
    void KeepDeviceOpen(Moment now);
    void CloseDevice();
    void FollowClock(Moment now);
    void RenderUntil(std::int64_t time);

    Mixer& _mixer;
    std::unique_ptr<AudioDevice> _device;
    std::future<std::unique_ptr<AudioDevice>> _changing; // valid while a device is being opened or closed
    Moment _nextTry{};
    std::optional<Moment> _heardUntil;
};

} // namespace Engine
