#pragma once

#include "core/Record.h"

// Which of a chart's two scores a view shows.
enum class ScoreViewType { Score, TechnicalScore };
const EnumTable& DescribeEnum(ScoreViewType);

namespace Shared::Objects {

enum class ClearRank { NotClear, Normal, AssistFullCombo, FullCombo, GreatFullCombo, PerfectFullCombo };
const EnumTable& DescribeEnum(ClearRank);

} // namespace Shared::Objects

namespace Shared::Objects::ClearRankExtensions {

constexpr bool IsFullCombo(ClearRank rank)
{
    return rank >= ClearRank::AssistFullCombo;
}

} // namespace Shared::Objects::ClearRankExtensions

namespace Shared::Objects {

// A player's best results on one chart.
struct ClearInfo {
    int Score = 0;
    int MaxCombo = 0;
    int ClearCount = 0;
    int SoloScore = 0; // what song lists show and ratings are made from
    Objects::ClearRank ClearRank{};
    int TechnicalScore = 0;

    int GetScore(ScoreViewType type) const;
    Objects::ClearRank GetRankIgnoreAssist() const;

    static const RecordTable<ClearInfo>& Describe();
};

} // namespace Shared::Objects
