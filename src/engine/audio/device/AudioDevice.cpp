#include "engine/audio/device/AudioDevice.h"

#include "engine/audio/mixer/Mixer.h"

#include <SDL2/SDL.h>

#include <chrono>
#include <cstdlib>

namespace Engine {
namespace {

// About 5 ms: a hit should be heard when the finger lands.
constexpr int BlockSamples = 256;

// Asked for such a short block alone, PulseAudio orders no more than that for the whole way, and runs dry dozens of
// times a second. With this much in its queue it keeps up. A player's own choice holds.
int QueueSamples()
{
    if (std::string_view(SDL_GetCurrentAudioDriver()) != "pulseaudio")
        return 0;
    constexpr const char* Variable = "PULSE_LATENCY_MSEC";
    setenv(Variable, "20", false);
    return std::clamp(std::atoi(std::getenv(Variable)), 0, 1000) * SamplesPerMs;
}

double ToSeconds(std::chrono::steady_clock::time_point moment)
{
    return std::chrono::duration<double>(moment.time_since_epoch()).count();
}

} // namespace

std::unique_ptr<AudioDevice> AudioDevice::Open(Mixer& mixer)
{
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) != 0)
        return nullptr;

    std::unique_ptr<AudioDevice> device(new AudioDevice(mixer, QueueSamples()));
    SDL_AudioSpec format{};
    format.freq = SampleRate;
    format.format = AUDIO_F32SYS;
    format.channels = 2;
    format.samples = BlockSamples;
    format.callback = Fill;
    format.userdata = device.get();
    // Without a list of outputs there is nothing to open, and trying fills the terminal with the driver's complaints.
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
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

std::int64_t AudioDevice::HeardAt(std::chrono::steady_clock::time_point moment) const
{
    const std::lock_guard lock(_clockMutex);
    return _clock.HeardAt(ToSeconds(moment));
}

bool AudioDevice::IsWorking() const
{
    return SDL_GetAudioDeviceStatus(_id) != SDL_AUDIO_STOPPED;
}

void AudioDevice::Fill(void* device, std::uint8_t* bytes, int byteCount)
{
    auto& self = *static_cast<AudioDevice*>(device);
    const std::span samples(reinterpret_cast<StereoSample*>(bytes), byteCount / sizeof(StereoSample));
    const double now = ToSeconds(std::chrono::steady_clock::now());
    const std::int64_t time = self._mixer.RenderedTime();
    self._mixer.Render(samples);

    const std::lock_guard lock(self._clockMutex);
    self._clock.NoteRequest(now, time, static_cast<int>(samples.size()));
}

} // namespace Engine
