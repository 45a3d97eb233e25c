#include "live/sound/SoundManager.h"

#include "assets/sound/SoundPlayer.h"
#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Material.h"
#include "framework/appbase/Option.h"
#include "framework/input/InputBlockController.h"
#include "live/notes/Note.h"
#include "live/sound/DJTransition.h"
#include "live/sound/LiveTimeline.h"

// SoundManager is updated early in each frame, before the components that read its clock.
REGISTER_COMPONENT(SoundManager, SoundManagerBase).Order(-100);

namespace {

constexpr float SeekBarMaxSize = 542;
constexpr int LastNonRhythmicEffect = 10;

bool IsEffectWanted(int effectType)
{
    const SoundEffectType setting = Option::Current().SoundEffectType;
    return setting != SoundEffectType::Off && (setting == SoundEffectType::On || effectType <= LastNonRhythmicEffect);
}

} // namespace

void SoundManager::Initialize()
{
    SoundManagerBase::Initialize();
    _se = std::make_unique<LiveSEPlayer>();
}

void SoundManager::SetTimeline(std::shared_ptr<const LiveTimeline> timeline)
{
    _timeline = std::move(timeline);
    _bgmPlayer->SetCue(_timeline->Sections().front().Chart->Acb, 0);
}

Task<> SoundManager::PlayAsync()
{
    SoundPlayer::BGM().Stop();
    co_await FadeInAsync(_timeline->FirstMix());

    const std::vector<LiveSection>& sections = _timeline->Sections();
    if (sections.size() > 1)
        OnChangedMusic.Emit(0);
    for (std::size_t next = 1; next < sections.size(); ++next)
        co_await MixAsync(sections[next].Chart->Acb, sections[next].Transition);
}

float SoundManager::Length() const
{
    return _timeline ? _timeline->TotalLength() : 0;
}

float SoundManager::FadeTime() const
{
    return _timeline ? _timeline->FirstMix().FadeStartTime() : 0;
}

// The difference between the live's clock and the time of the current song. It is looked up at each call, because it
// changes with every transition to another song.
float SoundManager::TimeCorrection() const
{
    return _timeline->Sections()[_mixCount].Correction;
}

void SoundManager::TogglePause()
{
    const bool pauses = !IsPaused();
    _playback.Pause(pauses);
    _mixPlayback.Pause(pauses);
    _se->PauseLoop(pauses);
}

void SoundManager::StopForSkip()
{
    _playback.Stop();
    _mixPlayback.Stop();
}

void SoundManager::Rewind(float time)
{
    _prevRewindTime = 0;
    ShowTime(time);
    StartAt(time - TimeCorrection());
}

Task<> SoundManager::RewindAsync(float time)
{
    constexpr float GapLeftPerSixtieth = 0.9f;
    constexpr float CloseEnough = 0.01f;

    _isRewind = true;
    const OnExit finish([this] { _isRewind = false; });
    const auto block = InputBlockController::BlockWithUsing();

    _prevRewindTime = std::min(time, std::max(_prevRewindTime, Time));
    float target = std::max(FadeTime(), _prevRewindTime - 1);
    if (_isMixing) {
        const float transitionStart = _timeline->Sections()[_mixCount + 1].Transition->TransitionStartTime();
        target = std::min(target, TimeCorrection() + transitionStart - MixLeadSeconds);
    }

    while (Time - target >= CloseEnough) {
        ShowTime(target + (Time - target) * std::pow(GapLeftPerSixtieth, 60 * Clock::RealDelta()));
        co_await NextFrame();
    }
    ShowTime(target);
    StartAt(target - TimeCorrection());
    _se->PauseLoop(false);
    co_await Until(this, [this] { return _playback.PositionMs() > 0 || _playback.IsFinished(); });
    FollowSong();
}

void SoundManager::OnEvaluated(Note& note, Evaluation evaluation)
{
    if (evaluation < Evaluation::Miss)
        _se->Play(note.Lane->SoundIndex, note.SECategory(), evaluation);
}

void SoundManager::FollowSong()
{
    if (const auto heardMs = HeardMs())
        ShowTime(std::max(Time, static_cast<float>(TimeCorrection() + (*heardMs - Option::Current().Latency) * 0.001)));
}

void SoundManager::Update()
{
    if (!_timeline || IsPaused() || _isRewind)
        return;

    FollowSong();
    UpdateEffect(IsEffectWanted(_effect.EffectType) ? _effect : EffectData{});

    // If only the first or the middle part of a song is played, the sound would go on after the last note. So it is
    // faded out within a second.
    const MusicMixMaster& last = _timeline->Sections().back().Mix;
    const bool endsEarly = last.Section == ChartSectionType::Begin || last.Section == ChartSectionType::Middle;
    if (endsEarly && RemainingTime() < 0) {
        _bgmPlayer->SetVolume(1 + RemainingTime());
        if (RemainingTime() < -1)
            StopForSkip();
    }
}

void SoundManager::ShowTime(float time)
{
    SetTime(time, SoflanManager);
    UpdateMeasurePosition(time);
    Material::SetGlobal("_MeasurePosition", MeasurePosition());
    if (_seekBar && Length() > 0)
        _seekBar->SetWidth(Clamp01((time - FadeTime()) / Length()) * SeekBarMaxSize);
}
