#include "live/sound/DJTransition.h"

#include "core/Numbers.h"
#include "engine/audio/Audio.h"
#include "engine/audio/AudioPlayer.h"

namespace {

float QuicklyLouder(float progress)
{
    return progress * (2 - progress);
}

} // namespace

void DJTransitionBase::InvokeTransition(AudioPlayer& ending, AudioPlayer& next, float time) const
{
    // Removes the low notes of the ending song, because the basses of two songs at once sound muddy.
    ending.SetHighPass(0.5f);
    Blend(ending, next, time);
}

float CutInDJTransition::CutInProgress(float time) const
{
    return InverseLerp(NextSongEndTime() - _nextMixData.StartDiffTimeByBeats(1), NextSongEndTime(), time);
}

void CutInDJTransition::Blend(AudioPlayer& ending, AudioPlayer& next, float time) const
{
    const float progress = CutInProgress(time);
    ending.SetVolume(1 - std::pow(progress, 5.0f) * 0.5f);
    next.SetVolume(QuicklyLouder(progress));
}

void EchoCutInDJTransition::Blend(AudioPlayer& ending, AudioPlayer& next, float time) const
{
    constexpr int DelayParameter = 0;
    constexpr int FeedbackParameter = 1;
    const float halfBeatMs = _prevMixData.StartDiffTimeByBeats(1) * 0.5f * 1000;
    Audio::SetEffectParameter(BusName::MixEcho, BusEffectKind::Echo, DelayParameter, halfBeatMs);
    Audio::SetEffectParameter(BusName::MixEcho, BusEffectKind::Echo, FeedbackParameter, 0.5f);

    const float progress = CutInProgress(time);
    const bool isFirstBeat = time < NextSongCuePoint() + _nextMixData.StartDiffTimeByBeats(1);
    ending.SetSend(BusName::Master, isFirstBeat ? 1 : 0);
    ending.SetSend(BusName::MixEcho, 1 - progress * progress);
    next.SetVolume(QuicklyLouder(progress));
}

LongMixDJTransition::LongMixDJTransition(const MusicMixMaster& prev, const MusicMixMaster& next, int transitionBeats,
                                         float bpmRate)
    : DJTransitionBase(prev, next),
      _transitionBeats(transitionBeats),
      _prevTransitionBeats(Truncate(static_cast<float>(transitionBeats) * bpmRate)),
      _nextSongBpm(next.StartTimeBpm * bpmRate)
{
}

float LongMixDJTransition::TransitionLength() const
{
    return _prevMixData.EndDiffTimeByBeats(_prevTransitionBeats)
           * ((_prevMixData.EndTimeBpm / _nextSongBpm + 1) * 0.5f);
}

float LongMixDJTransition::TransitionStartTime() const
{
    return _prevMixData.EndTime - _prevMixData.EndDiffTimeByBeats(_prevTransitionBeats);
}

float LongMixDJTransition::NextSongCuePoint() const
{
    return _nextMixData.StartTime - _nextMixData.StartDiffTimeByBeats(_transitionBeats);
}

void LongMixDJTransition::Blend(AudioPlayer& ending, AudioPlayer& next, float time) const
{
    const float progress = InverseLerp(NextSongCuePoint(), NextSongEndTime(), time);
    const float bpm = Lerp(_prevMixData.EndTimeBpm, _nextSongBpm, progress);
    ending.SetStretchRatio(_prevMixData.EndTimeBpm / bpm);
    next.SetStretchRatio(_nextSongBpm / bpm);
    ending.SetVolume((1 - progress * progress) * 0.5f + 0.5f);
    next.SetVolume(QuicklyLouder(progress) * 0.5f + 0.5f);
}
