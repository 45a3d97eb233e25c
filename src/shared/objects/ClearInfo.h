#pragma once

#include "core/Record.h"

// Which score of a chart is shown.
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

// A player's best results on one chart. In a guest book, the results of one live.
struct ClearInfo {
    int Score = 0;
    int MaxCombo = 0;
    int ClearCount = 0;
    int SoloScore = 0; // the best score outside rooms; song lists show it, and ratings are calculated from it
    Objects::ClearRank ClearRank{};
    int TechnicalScore = 0;

    int GetScore(ScoreViewType type) const;
    Objects::ClearRank GetRankIgnoreAssist() const;

    static const RecordTable<ClearInfo>& Describe();
};

} // namespace Shared::Objects
