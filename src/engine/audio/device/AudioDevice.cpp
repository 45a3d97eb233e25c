#include "engine/audio/device/AudioDevice.h"

#include "core/Log.h"
#include "engine/audio/mixer/Mixer.h"

#include <SDL2/SDL.h>

#include <chrono>
#include <cstdlib>

namespace Engine {
namespace {

// How many samples the device requests at a time. This is about 5 ms, so that a tap is heard as soon as the finger
// lands.
constexpr int BlockSamples = 256;

// With blocks of this length, PulseAudio would by default keep only one block in its whole queue, and run out of
// samples dozens of times a second. This environment variable makes the queue long enough.
constexpr const char* QueueVariable = "PULSE_LATENCY_MSEC";
constexpr const char* QueueMs = "20";

constexpr const char* PulseAudio = "pulseaudio";

int QueueSamples()
{
    if (std::string_view(SDL_GetCurrentAudioDriver()) != PulseAudio)
        return 0;
    return std::clamp(std::atoi(std::getenv(QueueVariable)), 0, 1000) * SamplesPerMs;
}

double ToSeconds(AudioDevice::Moment moment)
{
    return std::chrono::duration<double>(moment.time_since_epoch()).count();
}

} // namespace

void AudioDevice::Prepare()
{
    setenv(QueueVariable, QueueMs, false); // keeps a value that the player has set
}

std::unique_ptr<AudioDevice> AudioDevice::Open()
{
    // If the player has chosen a driver, every call tries that one. Otherwise SDL chooses one at the first call, and
    // later calls keep to it. If SDL chose again while a sound server restarts, it would open the sound card directly,
    // and the server could not get the card back.
    //
    // If SDL finds no driver that works, later calls try only PulseAudio, because its server may have been started
    // meanwhile. ALSA would print complaints in the terminal at every attempt.
    const char* choice = SDL_GetHint(SDL_HINT_AUDIODRIVER);
    static std::string driver = choice ? choice : "";
    std::unique_ptr<AudioDevice> device = OpenWith(driver);
    // SoundOutput tries again every few seconds, so only the first of several failures in a row is logged.
    static bool isFailureLogged = false;
    if (!std::exchange(isFailureLogged, !device) && !device)
        LOG_WARNING("No sound can be heard: {}", SDL_GetError());
    if (driver.empty())
        driver = device ? SDL_GetCurrentAudioDriver() : PulseAudio;
    return device;
}

std::unique_ptr<AudioDevice> AudioDevice::OpenWith(const std::string& driver)
{
    if (SDL_AudioInit(driver.empty() ? nullptr : driver.c_str()) != 0)
        return nullptr;

    std::unique_ptr<AudioDevice> device(new AudioDevice(QueueSamples()));
    SDL_AudioSpec format{};
    format.freq = SampleRate;
    format.format = AUDIO_F32SYS;
    format.channels = 2;
    format.samples = BlockSamples;
    format.callback = Fill;
    format.userdata = device.get();
    // When there is no output device, trying to open one would only make the driver print complaints in the terminal.
    if (SDL_GetNumAudioDevices(0) != 0)
        device->_id = SDL_OpenAudioDevice(nullptr, 0, &format, nullptr, 0);
    if (device->_id == 0)
        return nullptr;

    SDL_PauseAudioDevice(device->_id, 0);
    return device;
}

AudioDevice::~AudioDevice()
{
    if (_id != 0)
        SDL_CloseAudioDevice(_id);
    SDL_AudioQuit();
}

void AudioDevice::LeaveThread()
{
    SDL_TLSCleanup();
}

std::optional<std::int64_t> AudioDevice::DelayAt(Moment moment) const
{
    if (IsLost())
        return std::nullopt;
    const std::lock_guard lock(_mutex);
    return Delay(moment);
}

std::optional<std::int64_t> AudioDevice::HeardAt(Moment moment) const
{
    if (IsLost())
        return std::nullopt;
    const std::lock_guard lock(_mutex);
    const auto delay = _mixer ? Delay(moment) : std::nullopt;
    return delay ? std::optional(_mixer->RenderedTime() - *delay) : std::nullopt;
}

std::optional<std::int64_t> AudioDevice::Delay(Moment moment) const
{
    const auto heard = _clock.HeardAt(ToSeconds(moment));
    return heard ? std::optional(_askedSamples - *heard) : std::nullopt;
}

// Whether the device was unplugged, or its sound server has ended. SDL keeps calling Fill() even then. Never call this
// while holding `_mutex`, because of a deadlock: SDL may hold a lock of its own while Fill() waits for `_mutex`, and
// this function waits for SDL's lock.
bool AudioDevice::IsLost() const
{
    return SDL_GetAudioDeviceStatus(_id) == SDL_AUDIO_STOPPED;
}

void AudioDevice::Play(Mixer& mixer)
{
    const std::lock_guard lock(_mutex);
    _mixer = &mixer;
}

void AudioDevice::Stop()
{
    const std::lock_guard lock(_mutex);
    _mixer = nullptr;
}

void AudioDevice::Fill(void* device, std::uint8_t* bytes, int byteCount)
{
    auto& self = *static_cast<AudioDevice*>(device);
    const std::span samples(reinterpret_cast<StereoSample*>(bytes), byteCount / sizeof(StereoSample));
    const double now = ToSeconds(std::chrono::steady_clock::now());

    const std::lock_guard lock(self._mutex);
    if (self._mixer)
        self._mixer->Render(samples);
    else
        std::ranges::fill(samples, StereoSample{});
    self._clock.NoteRequest(now, self._askedSamples, static_cast<int>(samples.size()));
    self._askedSamples += std::ssize(samples);
}

} // namespace Engine
