#include "engine/audio/device/SoundOutput.h"

#include "engine/audio/mixer/Mixer.h"

namespace Engine {

void SoundOutput::Step(int samples)
{
    _device = nullptr;
    _hasTriedDevice = false;
    _renderedUntil.reset();
    Render(samples);
}

void SoundOutput::FollowRealTime(SteadyClock::time_point now)
{
    if (!std::exchange(_hasTriedDevice, true))
        _device = AudioDevice::Open(_mixer);
    if (_device && _device->IsWorking()) {
        _mixer.SetHeardTime(_device->HeardAt(now));
        return;
    }
    _device = nullptr;

    // A machine that has slept does not make up for the night.
    constexpr std::chrono::seconds LongestGap(1);
    const SteadyClock::time_point from = std::max(_renderedUntil.value_or(now), now - LongestGap);
    const auto due = std::chrono::floor<std::chrono::milliseconds>(now - from);
    _renderedUntil = from + due;
    Render(due.count() * SamplesPerMs);
}

void SoundOutput::Render(std::int64_t samples)
{
    std::array<StereoSample, MixBlockSamples> unheard;
    for (; samples > 0; samples -= MixBlockSamples)
        _mixer.Render(std::span(unheard).first(std::min<std::int64_t>(samples, MixBlockSamples)));
    _mixer.SetHeardTime(_mixer.RenderedTime());
}

} // namespace Engine
