#include "live/sound/SoundManagerBase.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/app/Application.h"
#include "engine/layout/Layouts.h"
#include "live/sound/DJTransition.h"
#include "live/sound/SoundManagerConfig.h"

REGISTER_COMPONENT(SoundManagerBase);

namespace {

float SecondsOf(const Playback& playback)
{
    return static_cast<float>(playback.PlayedSamples()) / static_cast<float>(playback.SamplingRate());
}

// Returns the position in the song, in seconds, or null if the playback has not begun yet. If the playback was started
// at a point before the beginning of the song, as MixAsync() may do, the position is negative until the song begins.
std::optional<float> HeardSecondsOf(const Playback& playback)
{
    return playback.PlayedSamples() == 0 ? std::nullopt : std::optional(SecondsOf(playback));
}

} // namespace

void SoundManagerBase::Initialize()
{
    _bgmPlayer = std::make_unique<AudioPlayer>();
    _mixPlayer = std::make_unique<AudioPlayer>();
    _mixPlayer->UseStretchPool();
    for (const Ref<SoundEffectConfig>& effect :
         Layouts::LoadData<SoundManagerConfig>("SoundManagerConfig")->SoundEffects)
        _effects.push_back(effect ? SoundEffect::Create(effect) : nullptr);
}

void SoundManagerBase::Update()
{
    for (const Playback& playback : {_playback, _mixPlayback})
        playback.Pause(!Application::HasFocus());
}

void SoundManagerBase::StartAt(float songTime)
{
    // If the next song is already being mixed in, it is stopped. MixAsync() starts it again when the current song
    // reaches the transition.
    if (_isMixing) {
        _mixPlayer->Stop();
        _bgmPlayer->SetVolume(1);
    }
    _bgmPlayer->Stop();
    _bgmPlayer->ResetParameters();
    _bgmPlayer->SetStartPositionMs(Truncate(songTime * 1000));
    _playback = SoundPlayer::PlayWithTimeStretch(*_bgmPlayer);
    _currentEffect = {};
}

Task<> SoundManagerBase::FadeInAsync(MusicMixMaster firstMix)
{
    const bool fades = firstMix.FadeStartTime() > 0;
    _bgmPlayer->SetVolume(fades ? 0 : 1);
    StartAt(firstMix.FadeStartTime());
    while (fades && SecondsOf(_playback) < firstMix.StartTime) {
        _bgmPlayer->SetVolume(InverseLerp(firstMix.FadeInTime(), firstMix.StartTime, SecondsOf(_playback)));
        co_await NextFrame();
    }
    _bgmPlayer->SetVolume(1);
}

Task<> SoundManagerBase::MixAsync(std::shared_ptr<const CueSheet> nextSong,
                                  std::shared_ptr<const DJTransitionBase> transition)
{
    const float offset = transition->NextSongCuePoint() - transition->TransitionStartTime();
    _mixPlayer->SetCue(std::move(nextSong), 0);
    _mixPlayback = {};

    // The next song is started MixLeadSeconds before the transition, and is silent until the transition begins. So it
    // starts at a position shortly before NextSongCuePoint(). If the cue point is the very start of the song, this
    // position is negative, and the playback begins with a moment of silence.
    bool isHeard = false;
    std::optional<float> time;
    while (!time || *time < transition->NextSongEndTime()) {
        if (_mixPlayback.IsFinished()) {
            isHeard = false;
            if (SecondsOf(_playback) >= transition->TransitionStartTime() - MixLeadSeconds && !_playback.IsPaused()) {
                _mixPlayer->ResetParameters();
                _mixPlayer->SetVolume(0);
                _mixPlayback = _mixPlayer->StartInStepWith(_playback, offset);
                _isMixing = true;
            }
        } else if (time && *time >= transition->NextSongCuePoint()) {
            if (!std::exchange(isHeard, true))
                OnChangingMusic.Emit(_mixCount);
            transition->InvokeTransition(*_bgmPlayer, *_mixPlayer, *time);
            _bgmPlayer->Apply(_playback);
            _mixPlayer->Apply(_mixPlayback);
        }
        co_await NextFrame();
        time = _mixPlayback.IsFinished() ? std::nullopt : HeardSecondsOf(_mixPlayback);
    }

    _playback.Stop();
    _mixPlayer->SetVolume(1);
    _mixPlayer->ResetParameters();
    _mixPlayer->Apply(_mixPlayback);
    std::swap(_bgmPlayer, _mixPlayer);
    std::swap(_playback, _mixPlayback);
    _currentEffect = {};
    _isMixing = false;
    OnChangedMusic.Emit(++_mixCount);
}

std::optional<double> SoundManagerBase::HeardMs() const
{
    const std::int64_t played = _playback.PlayedSamples();
    if (played <= 0)
        return {};
    return static_cast<double>(played) / SamplesPerMs - SoundPlayer::TimeStretchLatencyMs;
}

void SoundManagerBase::UpdateEffect(const EffectData& data)
{
    const bool isNew = data.EffectType != _currentEffect.EffectType || data.Stretch != _currentEffect.Stretch;
    if (!isNew && data.EffectType == 0)
        return;
    _currentEffect = data;

    const bool isKnown = data.EffectType > 0 && data.EffectType < std::ssize(_effects) && _effects[data.EffectType];
    SoundEffect& effect = *_effects[isKnown ? data.EffectType : 0];
    if (isNew)
        effect.OnStart(*_bgmPlayer, data.EffectParameter, *this);
    effect.OnUpdate(*_bgmPlayer, data.EffectParameter, *this);
    _bgmPlayer->Apply(_playback);
}
