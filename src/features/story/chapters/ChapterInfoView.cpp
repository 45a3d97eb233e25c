#include "features/story/chapters/ChapterInfoView.h"

#include "engine/motion/Tween.h"
#include "features/story/chapters/LockedEpisodeView.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(ChapterInfoView);

void ChapterInfoView::SetData(const ChapterSelectableEpisode& episode)
{
    _summary->SetText(episode.Row->Summary);
    _summary->GetNode()->Parent()->SetActive(!episode.Row->Summary.empty());

    _screenShotContainer->SetActive(!episode.IsLocked());
    _lockedView->SetActive(episode.IsLocked());
    if (episode.IsLocked())
        _lockedView->SetUnlockRequirements(episode, EventPoint);

    ChangeBackgroundAsync(episode.Master.BackgroundId, _changing.Token()).Forget();
    auto preview = episode.IsLocked() ? DoneTask(std::shared_ptr<Texture>()) : episode.Row->GetPreviewImageAsync();
    ShowTexture(std::move(preview), _screenShot);
}

Task<> ChapterInfoView::ChangeBackgroundAsync(int backgroundId, CancelToken cancellationToken)
{
    constexpr float FadeSeconds = 0.3f;
    const std::shared_ptr<Texture> place = co_await EpisodeMaster::GetChapterBackgroundImageAsync(backgroundId);
    if (cancellationToken.IsCancelled())
        co_return;
    _newBackground->SetTexture(place);
    _newBackground->SetAlpha(0);
    co_await Animate(this, Animated::Alpha(Ref<Graphic>(_newBackground)), 1, FadeSeconds, {.token = cancellationToken});
    _background->SetTexture(place);
    _background->SetAlpha(1);
    _newBackground->SetAlpha(0);
}
