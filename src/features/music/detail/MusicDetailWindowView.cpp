#include "features/music/detail/MusicDetailWindowView.h"

#include "app/tutorial/TutorialManager.h"
#include "features/music/detail/MovieModeButton.h"
#include "features/music/favorites/MusicDetailFavoriteButton.h"
#include "features/music/widgets/ChartDifficultySelector.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "live/result/RankIcon.h"
#include "master/RowsBy.h"
#include "master/missions/MissionMaster.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "ui/score/ScoreText.h"

REGISTER_COMPONENT(MusicDetailWindowView, MusicDetailWindowBase);

void MusicDetailWindowView::OnSelectChart(ChartItem chart)
{
    MusicDetailWindowBase::OnSelectChart(chart);
    const ChartMaster* master = chart->Master;
    _decideButton->SetInteractable(chart->IsUnlocked());
    _difficultySelector->SetData(master);
    _favoriteButton->SetData(master->MusicPrimaryKey);
    _movieModeButton->SetData(chart);
    ShowResults(*chart);

    const std::optional<int> rating = Player::Data->Profile->HighScoreRating;
    _userRating->SetText(rating ? std::to_string(*rating) : "");
    _achieveButton->SetInteractable(!RowsBy<AchievementMaster, &AchievementMaster::GroupId>(master->AchieveId).empty());
    _lessonHideObject->SetActive(!master->Music()->IsLesson());
    for (const Ref<Node>& object : _disableInFirstTutorial)
        object->SetActive(!TutorialManager::IsMainTutorial());
}

const Stream<ChartDifficulty>& MusicDetailWindowView::OnChangeDifficulty() const
{
    return _difficultySelector->OnChangeDifficulty();
}

const Stream<>& MusicDetailWindowView::OnUpdateFavorite() const
{
    return _favoriteButton->OnUpdate();
}

void MusicDetailWindowView::ShowResults(const ChartModel& chart)
{
    const Shared::Objects::ClearRank rank = chart.ClearInfo->ClearRank;
    const bool isCleared = rank != Shared::Objects::ClearRank::NotClear;
    const bool isLocked = !chart.IsUnlocked();
    // The texts for "not cleared" and for "locked" are drawn in the same place, so only one of them may be shown.
    _notClearedPanel->SetActive(!isCleared && !isLocked);
    _difficultyLockedText->SetActive(isLocked);
    _difficultyLockedText->SetText(chart.Master->LockedText());
    for (const Ref<Node>& object : _showInClearedObjects)
        object->SetActive(isCleared);

    const ScoreViewType type = CurrentScoreViewType();
    _scoreRankIcon->SetUp(chart.GetScoreRank(type), type);
    _bestScore->SetInt(chart.ClearInfo, type, "---");
    _comboRankIcon->SetUp(chart.ComboRank, rank);
    _bestCombo->SetNumber(chart.ClearInfo->MaxCombo);
    _comboCountPanel->SetActive(!Shared::Objects::ClearRankExtensions::IsFullCombo(rank));
    _clearRankIcon->SetData(rank);
}
