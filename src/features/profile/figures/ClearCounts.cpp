#include "features/profile/figures/ClearCounts.h"

ClearCounts CountCharts(const ClearInfoMap& clearInfos, FunctionRef<bool(const Shared::Objects::ClearInfo&)> counts)
{
    ClearCounts result;
    for (const auto& [chartId, info] : clearInfos) {
        if (const ChartMaster* chart = ChartMaster::GetOrDefault(chartId); chart && counts(*info))
            ++result[chart->Difficulty];
    }
    return result;
}
