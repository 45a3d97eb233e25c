#include "live/modes/TrainingLiveManager.h"

#include "core/Numbers.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/widgets/Button.h"
#include "live/notes/NoteManager.h"
#include "live/scene/LiveMainPresenter.h"
#include "live/scene/NormalPauseManager.h"
#include "live/sound/SoundManager.h"
#include "ui/gauges/SeekBar.h"

REGISTER_COMPONENT(TrainingLiveManager);

Bitmap TrainingLiveManager::DrawDistribution(const std::vector<Ref<Note>>& notes, float songLength)
{
    constexpr int BucketCount = 512;
    std::vector<Vector3> buckets(BucketCount);
    float densest = 0;
    for (const Ref<Note>& note : notes) {
        Vector3& bucket = buckets[Clamp(Truncate(note->Time / songLength * BucketCount), 0, BucketCount - 1)];
        ++(note->IsSlide() ? bucket.x : note->IsTurntable() ? bucket.y : bucket.z);
        densest = std::max(densest, bucket.x + bucket.y + bucket.z);
    }

    Bitmap row(BucketCount, 1, Color::Clear);
    for (int index = 0; index < BucketCount; ++index) {
        const auto [slider, records, keys] = buckets[index];
        if (const float commonest = std::max({slider, records, keys}); commonest > 0)
            row.SetPixel(
                index, 0,
                {slider / commonest, records / commonest, keys / commonest, (slider + records + keys) / densest});
    }
    return row;
}

Task<> TrainingLiveManager::InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo)
{
    constexpr float JumpSeconds = 5;

    _pauseManager = std::make_shared<NormalPauseManager>(startInfo);
    co_await _presenter->InitializeAsync(startInfo, _pauseManager);
    for (const Ref<Node>& object : _hideObjects)
        object->SetActive(false);
    SetActive(true);

    // The player may hold the seek bar while the pause menu opens, and release it over the menu, or later while the
    // music rewinds. This must not start the music.
    _seekBar->OnDragEnded.Add(this, [this](float time) {
        if (Clock::Scale() > 0 && !_soundManager->IsRewinding())
            Reset(time);
    });
    _backButton->OnClick.Add(this, [this] { Reset(_soundManager->Time - JumpSeconds); });
    _forwardButton->OnClick.Add(this, [this] { Reset(_soundManager->Time + JumpSeconds); });
    _setCueButton->OnClick.Add(this, [this] { SetCue(); });
    _playCueButton->OnClick.Add(this, [this] { Reset(_cue); });

    _waveImage->SetTexture(
        std::make_shared<Texture>(DrawDistribution(_noteManager->GetAllNotes(), _soundManager->Length()),
                                  TextureOptions{.filter = TextureFilter::Point}));
}

Task<> TrainingLiveManager::MainLoopAsync()
{
    co_await NextFrame();
    _noteManager->Begin();
    _seekBar->SetRange(0, _soundManager->Length());
    while (!_pauseManager->IsExit) {
        _noteManager->MainLoopCore();
        _seekBar->SetValue(_soundManager->Time);
        co_await NextFrame();
    }
}

void TrainingLiveManager::Reset(float time)
{
    _presenter->ResetAsync(Clamp(time, 0.0f, _soundManager->Length()), /*isImmediate*/ true).Forget();
}

void TrainingLiveManager::SetCue()
{
    _cue = _soundManager->Time;
    const Vector2 anchor{_cue / _soundManager->Length(), 0};
    _cuePoint->SetAnchors(anchor, anchor);
}
