#include "live/ChartModel.h"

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
