#include "engine/audio/device/SoundOutput.h"

#include "engine/audio/mixer/Mixer.h"

#include <thread>

namespace Engine {
namespace {

using namespace std::chrono_literals;

// How long to wait before trying again to open a device. A device that is open, but has played nothing for this long,
// is closed and opened again. Some outputs play nothing for the first two seconds, so this has to be longer.
constexpr auto TryInterval = 3s;

// Runs the function on a thread of its own, because the game must not wait for it. Opening or closing a device may take
// a tenth of a second, and never ends if the sound server hangs.
template <class Function> std::future<std::unique_ptr<AudioDevice>> RunOnOwnThread(Function function)
{
    std::packaged_task<std::unique_ptr<AudioDevice>()> task([function = std::move(function)]() mutable {
        std::unique_ptr<AudioDevice> device = function();
        AudioDevice::LeaveThread();
        return device;
    });
    auto result = task.get_future();
    std::thread(std::move(task)).detach();
    return result;
}

} // namespace

SoundOutput::SoundOutput(Mixer& mixer) : _mixer(mixer)
{
    AudioDevice::Prepare();
}

SoundOutput::~SoundOutput()
{
    CloseDevice();
    if (_changing.valid())
        _changing.wait_for(1s);
}

void SoundOutput::Step(int samples)
{
    CloseDevice();
    _nextTry = {};
    _heardUntil.reset();
    RenderUntil(_mixer.RenderedTime() + samples);
    _mixer.SetHeardTime(_mixer.RenderedTime());
}

void SoundOutput::FollowRealTime(Moment now)
{
    if (const auto heard = _device ? _device->HeardAt(now) : std::nullopt) {
        _mixer.SetHeardTime(*heard);
        _heardUntil = now;
        _nextTry = now + TryInterval;
        return;
    }

    if (_device)
        _device->Stop();
    FollowClock(now);
    KeepDeviceOpen(now);
    if (const auto delay = _device ? _device->DelayAt(now) : std::nullopt) {
        // The device plays its next samples only after this delay, but the song must not wait for it. So the sound that
        // is due until then is rendered and thrown away.
        RenderUntil(_mixer.HeardTime() + *delay);
        _device->Play(_mixer);
    }
}

void SoundOutput::FollowClock(Moment now)
{
    // After the machine was asleep, the mixer advances by at most one second.
    const Moment from = std::max(_heardUntil.value_or(now), now - 1s);
    const auto due = std::chrono::floor<std::chrono::milliseconds>(now - from);
    _heardUntil = from + due;
    const std::int64_t heard = _mixer.HeardTime() + due.count() * SamplesPerMs;
    RenderUntil(heard);
    _mixer.SetHeardTime(heard);
}

void SoundOutput::KeepDeviceOpen(Moment now)
{
    if (_changing.valid()) {
        if (_changing.wait_for(0s) != std::future_status::ready)
            return;
        _device = _changing.get();
        if (_device)
            _nextTry = now + TryInterval;
    }
    if (now < _nextTry)
        return;
    _nextTry = now + TryInterval;
    _changing = RunOnOwnThread([former = std::move(_device)]() mutable {
        former.reset();
        return AudioDevice::Open();
    });
}

void SoundOutput::CloseDevice()
{
    if (!_device)
        return;
    _device->Stop();
    _changing = RunOnOwnThread([former = std::move(_device)]() mutable {
        former.reset();
        return nullptr;
    });
}

void SoundOutput::RenderUntil(std::int64_t time)
{
    std::array<StereoSample, MixBlockSamples> unheard;
    for (std::int64_t left = time - _mixer.RenderedTime(); left > 0; left -= MixBlockSamples)
        _mixer.Render(std::span(unheard).first(std::min<std::int64_t>(left, MixBlockSamples)));
}

} // namespace Engine
