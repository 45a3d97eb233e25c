#include "features/multi/picks/MultiMusicSelectCells.h"

#include "features/music/widgets/ClearRankIcon.h"
#include "features/music/widgets/DifficultyLabel.h"
#include "live/ChartModel.h"
#include "live/result/RankIcon.h"
#include "ui/score/ScoreText.h"

using Shared::Objects::ClearRank;

REGISTER_COMPONENT(MultiMusicSelectScoreRankCell);
REGISTER_COMPONENT(MultiMusicSelectComboRankCell);
REGISTER_COMPONENT(MultiMusicSelectDifficultyCell);

static ClearRank ClearRankOf(const std::shared_ptr<ChartModel>& model)
{
    return model && model->ClearInfo ? model->ClearInfo->ClearRank : ClearRank::NotClear;
}

void MultiMusicSelectScoreRankCell::SetData(const std::shared_ptr<ChartModel>& model, ScoreViewType scoreViewType)
{
    const bool isCleared = ClearRankOf(model) != ClearRank::NotClear;
    _notClearBar->SetActive(!isCleared);
    _rankIcon->SetActive(isCleared);
    _text->SetActive(isCleared);
    if (!isCleared)
        return;
    _rankIcon->SetUp(model, scoreViewType);
    _text->SetInt(model->ClearInfo, scoreViewType);
}

void MultiMusicSelectComboRankCell::SetData(const std::shared_ptr<ChartModel>& model)
{
    const ClearRank rank = ClearRankOf(model);
    const bool isCleared = rank != ClearRank::NotClear;
    _notClearBar->SetActive(!isCleared);
    _rankIcon->SetActive(isCleared);
    if (isCleared)
        _rankIcon->SetUp(model->ComboRank, rank);
    _clearRankIcon->SetData(rank);
    _text->SetNumber(model && model->ClearInfo ? model->ClearInfo->MaxCombo : 0);
    _text->SetActive(!Shared::Objects::ClearRankExtensions::IsFullCombo(rank));
}

void MultiMusicSelectDifficultyCell::SetData(ChartDifficulty difficulty, const std::string& levelText)
{
    _difficultyLabel->SetData(difficulty);
    _text->SetText(levelText);
}
