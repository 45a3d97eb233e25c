#include "engine/audio/AudioPlayer.h"

#include "engine/audio/Audio.h"
#include "engine/audio/mixer/Mixer.h"
#include "engine/audio/sheet/CueSheet.h"

#include <algorithm>
#include <cmath>

namespace Engine {

AudioPlayer::AudioPlayer() : AudioPlayer(Audio::GetMixer()) {}

AudioPlayer::AudioPlayer(Mixer& mixer) : _mixer(mixer), _channel(std::make_shared<MixerChannel>()) {}

AudioPlayer::~AudioPlayer()
{
    const auto lock = _mixer.Lock();
    StopVoices(0);
}

void AudioPlayer::SetCue(std::shared_ptr<const CueSheet> sheet, int id)
{
    _cue = sheet ? sheet->Find(id) : nullptr;
    _sheet = std::move(sheet);
}

void AudioPlayer::SetCue(std::shared_ptr<const CueSheet> sheet, std::string_view name)
{
    _cue = sheet ? sheet->Find(name) : nullptr;
    _sheet = std::move(sheet);
}

void AudioPlayer::SetCue(std::shared_ptr<const Cue> cue)
{
    _cue = std::move(cue);
    _sheet = nullptr;
}

void AudioPlayer::SetStartPositionMs(int milliseconds)
{
    _startSample = std::int64_t{std::max(milliseconds, 0)} * SamplesPerMs;
}

void AudioPlayer::SetSend(std::string_view bus, float level)
{
    _parameters.Sends[std::string(bus)] = std::fmax(level, 0.0f);
}

void AudioPlayer::SetHighPass(float frequency, float quality)
{
    _parameters.HighPass = {frequency, quality};
}

void AudioPlayer::Apply(const Playback& playback)
{
    const auto lock = _mixer.Lock();
    if (playback._voice)
        playback._voice->Apply(_parameters, _mixer.Buses());
}

float AudioPlayer::Volume() const
{
    const auto lock = _mixer.Lock();
    return _channel->Volume;
}

void AudioPlayer::SetVolume(float volume)
{
    const auto lock = _mixer.Lock();
    _channel->Volume = std::fmax(volume, 0.0f);
}

void AudioPlayer::Pause(bool isPaused)
{
    const auto lock = _mixer.Lock();
    _channel->IsPaused = isPaused;
}

Playback AudioPlayer::Start()
{
    std::shared_ptr<MixerVoice> voice = MakeVoice(_startSample);
    // Keeps the last voice alive until the lock is released. Freeing its memory under the lock would make the audio
    // device wait.
    const auto former = _lastVoice;
    const auto lock = _mixer.Lock();
    return voice ? AddVoice(std::move(voice)) : Playback();
}

Playback AudioPlayer::StartInStepWith(const Playback& other, float offsetSeconds)
{
    constexpr int MostTries = 4;
    constexpr std::int64_t EndOfTheMix = std::numeric_limits<std::int64_t>::max() / 2;
    const auto wantedStart = [&] {
        const double mixed = other._voice ? other._voice->PositionAt(EndOfTheMix).value_or(0) : 0;
        return std::llround(mixed + double{offsetSeconds} * SampleRate);
    };

    // The new sound starts at the position that `other` has reached. MakeVoice() has to seek this position in the
    // recording. The lock is released meanwhile, because the audio device would otherwise have to wait for too long. If
    // `other` has moved on by then, the start is calculated again.
    const auto former = _lastVoice; // freed only after the lock is released, so that the device need not wait
    std::shared_ptr<MixerVoice> voice;
    auto lock = _mixer.Lock();
    for (int tries = 1;; ++tries) {
        const std::int64_t start = wantedStart();
        lock.unlock();
        voice = MakeVoice(start);
        lock.lock();
        if (!voice)
            return {};
        if (start == wantedStart() || tries == MostTries)
            return AddVoice(std::move(voice));
    }
}

std::shared_ptr<MixerVoice> AudioPlayer::MakeVoice(std::int64_t startSample)
{
    _hasStartFailed = !_cue || (_sheet && _sheet->IsClosed());
    if (_hasStartFailed)
        return nullptr;
    const int fadeInSamples = _fader ? _fader->FadeInMs * SamplesPerMs : 0;
    return std::make_shared<MixerVoice>(
        _cue, MixerVoice::Start{_channel, startSample, _loops, _usesStretchPool, fadeInSamples});
}

Playback AudioPlayer::AddVoice(std::shared_ptr<MixerVoice> voice)
{
    if (_fader)
        StopVoices(_fader->FadeOutMs);
    voice->Apply(_parameters, _mixer.Buses());
    _mixer.Add(voice);
    _lastVoice = voice;
    return {_mixer, std::move(voice)};
}

void AudioPlayer::Stop()
{
    const auto last = std::exchange(_lastVoice, nullptr);
    const auto lock = _mixer.Lock();
    StopVoices(_fader ? _fader->FadeOutMs : 0);
    _hasStartFailed = false;
}

void AudioPlayer::StopVoices(int fadeOutMs)
{
    for (const auto& voice : _mixer.Voices())
        if (&voice->Channel() == _channel.get())
            voice->Stop(fadeOutMs * SamplesPerMs);
}

AudioPlayerStatus AudioPlayer::Status() const
{
    if (_hasStartFailed)
        return AudioPlayerStatus::Error;
    if (!_lastVoice)
        return AudioPlayerStatus::Stop;

    const auto lock = _mixer.Lock();
    const auto isPlaying = [this](const auto& voice) {
        return &voice->Channel() == _channel.get() && voice->GetState() == MixerVoice::State::Playing;
    };
    if (std::ranges::any_of(_mixer.Voices(), isPlaying))
        return AudioPlayerStatus::Playing;
    if (_lastVoice->GetState() == MixerVoice::State::Waiting)
        return AudioPlayerStatus::Prep;
    return _lastVoice->GetState() == MixerVoice::State::Ended ? AudioPlayerStatus::PlayEnd : AudioPlayerStatus::Stop;
}

float AudioPlayer::Loudness(int channel) const
{
    const auto lock = _mixer.Lock();
    const auto isOwn = [this](const auto& voice) { return &voice->Channel() == _channel.get(); };
    if (std::ranges::none_of(_mixer.Voices(), isOwn))
        return 0;
    return std::sqrt(channel == 0 ? _channel->MeanSquare.Left : _channel->MeanSquare.Right);
}

} // namespace Engine
