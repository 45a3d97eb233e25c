#include "live/result/multi/LiveResultMultiScoreCell.h"

#include "features/multi/connection/MultiConnectionHolderModule.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "features/music/widgets/DifficultyLabel.h"
#include "master/music/ChartMaster.h"
#include "ui/cards/CardIcon.h"
#include "ui/score/ScoreText.h"

using namespace Shared::Objects;

REGISTER_COMPONENT(LiveResultMultiScoreCell);

void LiveResultMultiScoreCell::SetUser(const RoomUser& user, Color color)
{
    _userNamePlate->SetColor(color);
    _userName->SetText(user.Name);
    _you->SetActive(RoomUserExtensions::IsMe(user));
    _card->SetDataAsync(user.Card, {.ShowParameter = false, .ShowDetailOnHold = false}).Forget();
}

void LiveResultMultiScoreCell::SetDifficulty(const std::vector<const ChartMaster*>& charts)
{
    std::vector<ChartDifficulty> difficulties;
    for (const ChartMaster* chart : charts)
        difficulties.push_back(chart->Difficulty);
    _difficulty->SetActive(charts.size() == 1);
    _difficultyMedley->SetActive(charts.size() > 1);
    if (charts.size() == 1)
        _difficulty->SetData(difficulties.front());
    else
        _difficultyMedley->SetData(difficulties);
}

void LiveResultMultiScoreCell::SetScore(const Shared::Services::ScoreData& score, ClearRank clearRank,
                                        ScoreViewType type)
{
    _score->SetInt(score.Score, type);
    const auto counts = score.GetEvaluationCounts();
    for (int index = 0; index < _evaluations.Count(); ++index)
        _evaluations[index]->SetNumber(counts.at(index));
    _maxCombo->SetNumber(score.MaxCombo);
    _clearRankIcon->SetData(clearRank);
}

void LiveResultMultiScoreCell::ShowLivePassObjects()
{
    for (const Ref<Node>& node : _livePassObjects)
        node->SetActive(true);
}
