#include "features/music/widgets/ClearInfoView.h"

#include "live/result/RankIcon.h"
#include "master/music/ChartMaster.h"

REGISTER_COMPONENT(ClearInfoView);

void ClearInfoView::UpdateData(const ChartModel& model, ScoreViewType scoreViewType)
{
    const Shared::Objects::ClearInfo& results = *model.ClearInfo;
    const bool isCleared = results.ClearRank != Shared::Objects::ClearRank::NotClear;
    _level->SetText(model.Master->LevelText());
    if (_notClearedPanel)
        _notClearedPanel->SetActive(!isCleared);
    _scoreRankIcon->SetActive(isCleared);
    _scoreRankIcon->SetUp(model.GetScoreRank(scoreViewType), scoreViewType);
    _comboRankIcon->SetActive(isCleared);
    _comboRankIcon->SetUp(model.ComboRank, results.ClearRank);
    if (_countStarIcon)
        _countStarIcon->SetPicture(_countStars->at(std::min<std::size_t>(results.ClearCount, _countStars->size() - 1)));
}
