#include "live/ChartModel.h"

#include "features/music/MusicSelectSaveData.h"
#include "master/music/ChartMaster.h"
#include "shared/Player.h"
#include "shared/logic/ChartUnlock.h"
#include "shared/logic/LiveCalculator.h"

using Shared::Logic::LiveCalculator;

ChartModel::ChartModel(const ChartMaster* master, std::shared_ptr<Shared::Objects::ClearInfo> clearInfo)
    : Master(master), ClearInfo(clearInfo ? std::move(clearInfo) : std::make_shared<Shared::Objects::ClearInfo>())
{
    if (ClearInfo->ClearRank == Shared::Objects::ClearRank::NotClear)
        return;
    ScoreRank = LiveCalculator::GetScoreRank(ClearInfo->Score, LiveCalculator::Charts{master});
    ComboRank = LiveCalculator::GetComboRank(ClearInfo->MaxCombo, master);
}

std::optional<ScoreRank> ChartModel::GetScoreRank(ScoreViewType type) const
{
    if (type == ScoreViewType::Score)
        return ScoreRank;
    if (ClearInfo->TechnicalScore == 0)
        return std::nullopt;
    return LiveCalculator::GetTechnicalScoreRank(ClearInfo->TechnicalScore);
}

bool ChartModel::IsMovieMode() const
{
    const int musicId = Master->MusicPrimaryKey;
    return MovieModeSaveData::Instance().OnMusicIds.contains(musicId) && Player::HasMovie(musicId);
}

bool ChartModel::IsUnlocked() const
{
    return Shared::Logic::IsChartUnlocked(Master);
}
