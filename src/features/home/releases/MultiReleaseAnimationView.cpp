#include "features/home/releases/MultiReleaseAnimationView.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/app/Clock.h"
#include "framework/extensions/AnimationExtensions.h"
#include "framework/ui/OnPress.h"
#include "master/music/MusicMaster.h"

namespace Clips = Orvel::Extensions::AnimationExtensions;

REGISTER_COMPONENT(MultiReleaseCell);
REGISTER_COMPONENT(MultiReleaseListView);
REGISTER_COMPONENT(MultiReleaseAnimationView);

void MultiReleaseCell::UpdateData(const std::shared_ptr<MultiReleaseModel>& model)
{
    const CancelToken token = _waiting.Token();
    _jacket->SetData(model->Song);
    _animation->SetActive(model->HasSlidIn);
    if (model->HasSlidIn)
        _jacket->PlayLoopText();
    else
        SlideInAsync(model, token).Forget();
}

Task<> MultiReleaseCell::SlideInAsync(std::shared_ptr<MultiReleaseModel> model, CancelToken token)
{
    co_await Until(this, [model] { return model->IsSkip || Clock::Time() >= model->SlideInTime; }, token);
    SoundPlayer::SE().Stop();
    SoundPlayer::SE().Play(OutgameSE::NewReleaseSlideIn);
    model->HasSlidIn = true;
    co_await Clips::PlayAndWaitFinishedAsync(_animation, token);
    _jacket->PlayLoopText();
}

Task<> MultiReleaseAnimationView::PlayAnimationAsync(std::vector<ReleasedSong> songs)
{
    SoundPlayer::SE().Play(OutgameSE::NewReleaseNotice);
    co_await Clips::PlayAndWaitFinishedAsync(_introAnimation);
    _introAnimation->SetActive(false);

    _listView->Initialize();
    std::vector<std::shared_ptr<MultiReleaseModel>> models;
    for (const ReleasedSong& song : songs)
        models.push_back(std::make_shared<MultiReleaseModel>(song, Clock::Time() + static_cast<double>(models.size())));
    _listView->SetList(models);

    // Scrolls the list as fast as the songs slide in, so that the song that has just appeared is visible.
    const int rows = _listView->GetVisibleRowCount();
    const int target = std::max(0, static_cast<int>(songs.size()) - rows);
    _listView->UpdateSelection(target, {.Mode = ScrollSnapMode::TopLeft,
                                        .SnapDuration = static_cast<float>(target),
                                        .DelayTime = static_cast<float>(rows) * 0.5f,
                                        .EaseType = Ease::Linear});
    _preview.PlayAsync(songs.front().Music).Forget();

    OnPress(this, _skipButton, [this] { Skip(); });
    _skipButton->SetActive(true);
    co_await Race(Delay(static_cast<float>(songs.size())), _skipButton->NextClick());
    _skipButton->SetActive(false);
    const Task<> next = _nextButton->NextClick();
    _nextButton->SetActive(true);
    co_await next;
    _preview.Cancel();
    SoundPlayer::SE().Play(OutgameSE::OK);
}

void MultiReleaseAnimationView::Skip()
{
    for (const auto& model : _listView->DataList())
        model->IsSkip = true;
    _listView->UpdateSelection(static_cast<int>(_listView->DataList().size()) - 1);
}
