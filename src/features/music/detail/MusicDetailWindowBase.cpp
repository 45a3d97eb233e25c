#include "features/music/detail/MusicDetailWindowBase.h"

#include "app/tutorial/TutorialManager.h"
#include "core/Format.h"
#include "features/music/detail/MusicJacketAndTrendView.h"
#include "features/music/widgets/MusicCategoryLabel.h"
#include "framework/ui/OnPress.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "ui/score/ScoreViewTypeContainer.h"
#include "ui/text/LoopText.h"

REGISTER_COMPONENT(MusicDetailWindowBase);

void MusicDetailWindowBase::OnSelectChart(ChartItem chart)
{
    _currentModel = chart;
    const MusicMaster* music = chart->Master->Music();
    _jacket->SetDataRating(chart->Master);
    _musicName->Run(music->Name);
    _musicCategoryLabel->Show(music->Category);
    _unitName->Run(music->UnitName());
    _bpm->SetText(Format("{0}", music->MusicBpm));

    const bool canPlay = Player::IsOwnedMusic(music) || TutorialManager::IsMainTutorial();
    _decideButton->SetActive(canPlay);
    _buyButton->SetActive(!canPlay);
    if (canPlay)
        return;

    const auto [condition, goToUnlock] = music->GetUnlockInfo();
    _buyButton->SetInteractable(_canLeave || !goToUnlock);
    _buyText->SetActive(!goToUnlock);
    _musicLockedText->SetActive(goToUnlock != nullptr);
    _musicLockedText->SetText(condition);
}

void MusicDetailWindowBase::OnWake()
{
    OnPress(this, _decideButton, [this] { _onDecide.Emit(_currentModel); });
    OnPress(this, _buyButton, [this] { _onPushBuyButton.Emit(_currentModel); });
}

ScoreViewType MusicDetailWindowBase::CurrentScoreViewType() const
{
    return _scoreViewType ? _scoreViewType->CurrentType() : ScoreViewType::Score;
}
