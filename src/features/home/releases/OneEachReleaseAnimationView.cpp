#include "features/home/releases/OneEachReleaseAnimationView.h"

#include "assets/sound/SoundPlayer.h"
#include "framework/extensions/AnimationExtensions.h"
#include "master/music/MusicMaster.h"
#include "ui/views/UnitLogo.h"

namespace Clips = Orvel::Extensions::AnimationExtensions;

REGISTER_COMPONENT(OneEachReleaseAnimationView);

Task<> OneEachReleaseAnimationView::PlayAnimationAsync(std::vector<ReleasedSong> songs)
{
    SoundPlayer::SE().Play(OutgameSE::NewReleaseNotice);
    co_await Clips::PlayAndWaitFinishedAsync(_introAnimation);
    _introAnimation->SetActive(false);
    for (const ReleasedSong& song : songs)
        co_await PresentAsync(song);
    _preview.Cancel();
}

Task<> OneEachReleaseAnimationView::PresentAsync(ReleasedSong song)
{
    constexpr float SecondsUntilTextsRun = 1.4f;

    _musicInfoCell->SetData(song);
    _jacketBackground->SetTexture(song.Jacket);
    const UnitMaster* unit = song.Music->Unit();
    _unitLogo->SetActive(unit->CanTraining);
    if (unit->CanTraining)
        _unitLogo->Show(unit);
    _musicJacketAnimation->SetActive(true);
    Clips::Reset(_musicJacketAnimation);
    _musicJacketAnimation->Play();

    const Task<> next = _nextButton->NextClick();
    _nextButton->SetActive(true);
    _preview.PlayAsync(song.Music).Forget();
    co_await Delay(SecondsUntilTextsRun);
    _musicInfoCell->PlayLoopText();
    co_await next;
    SoundPlayer::SE().Play(OutgameSE::OK);
}
