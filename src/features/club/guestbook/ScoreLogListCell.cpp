#include "features/club/guestbook/ScoreLogListCell.h"

#include "features/music/presents/PresentStampView.h"
#include "features/music/widgets/ClearRankIcon.h"
#include "features/music/widgets/DifficultyLabel.h"
#include "features/profile/ProfileView.h"
#include "framework/ui/OnPress.h"
#include "live/result/RankIcon.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/logic/LiveCalculator.h"
#include "ui/score/ScoreText.h"
#include "ui/score/ScoreViewTypeContainer.h"

using Shared::Logic::LiveCalculator;
using Shared::Objects::ClearInfo;

REGISTER_COMPONENT(ScoreLogListCell);

void ScoreLogListCell::OnWake()
{
    OnPress(this, _deleteButton, [this] { _onPressedDelete.Emit(_scoreLog); });
}

void ScoreLogListCell::UpdateData(const Shared::Services::DJBoothScoreLog& log)
{
    _scoreLog = log;
    if (Context) {
        _newBadge->SetActive(log.CreatedAt > Context->NewBorder);
        _deleteButton->SetActive(Context->IsMySetlist || log.Profile->Id == Player::Data->Profile->Id);
    }
    _profileView->SetData(*log.Profile);
    _dateText->SetText(log.CreatedAt.ToString("yyyy/MM/dd HH:mm"));
    _stamp->SetData(log.StampId);
    _comment->SetText(log.Comment);
    ShowResults(log.ClearInfo ? *log.ClearInfo : ClearInfo(), log.ChartIds);
}

void ScoreLogListCell::ShowResults(const ClearInfo& results, const std::vector<int>& chartIds)
{
    // Leaves out charts that have been removed from the tables since this entry was written.
    LiveCalculator::Charts charts;
    for (const int id : chartIds) {
        if (const ChartMaster* chart = ChartMaster::GetOrDefault(id))
            charts.push_back(chart);
    }
    for (std::size_t index = 0; index < _difficulties.size(); ++index) {
        _difficulties[index]->SetActive(index < charts.size());
        if (index < charts.size())
            _difficulties[index]->SetData(charts[index]->Difficulty);
    }

    const ScoreViewType type = _scoreViewType ? _scoreViewType->CurrentType() : ScoreViewType::Score;
    _scoreText->SetInt(results.GetScore(type), type);
    _comboText->SetNumber(results.MaxCombo);
    _clearRankIcon->SetData(results.ClearRank);
    if (_scoreRank && !charts.empty())
        _scoreRank->SetUp(type == ScoreViewType::Score ? LiveCalculator::GetScoreRank(results.Score, charts)
                                                       : LiveCalculator::GetTechnicalScoreRank(results.TechnicalScore),
                          type);
    if (_comboRank && !charts.empty())
        _comboRank->SetUp(LiveCalculator::GetComboRank(results.MaxCombo, charts), results.ClearRank);
}
