#include "shared/objects/ClearInfo.h"

#include "core/RecordTable.h"

const EnumTable& DescribeEnum(ScoreViewType)
{
    using enum ScoreViewType;
    static const EnumTable table{
        {Score, "Score"},
        {TechnicalScore, "TechnicalScore"},
    };
    return table;
}

namespace Shared::Objects {

const EnumTable& DescribeEnum(ClearRank)
{
    using enum ClearRank;
    static const EnumTable table{
        {NotClear, "NotClear", "未通關"},
        {Normal, "Normal", "已通關"},
        {AssistFullCombo, "AssistFullCombo", "助手\nFullcombo"},
        {FullCombo, "FullCombo", "Full Combo"},
        {GreatFullCombo, "GreatFullCombo", "Great\nFullCombo"},
        {PerfectFullCombo, "PerfectFullCombo", "Perfect\nFull Combo"},
    };
    return table;
}

const RecordTable<ClearInfo>& ClearInfo::Describe()
{
    static const RecordTable<ClearInfo> table{
        "ClearInfo",
        {0, "Score", &ClearInfo::Score},
        {1, "MaxCombo", &ClearInfo::MaxCombo},
        {2, "ClearCount", &ClearInfo::ClearCount},
        {3, "SoloScore", &ClearInfo::SoloScore},
        {4, "ClearRank", &ClearInfo::ClearRank},
        {5, "TechnicalScore", &ClearInfo::TechnicalScore},
    };
    return table;
}

int ClearInfo::GetScore(ScoreViewType type) const
{
    return type == ScoreViewType::TechnicalScore ? TechnicalScore : SoloScore;
}

ClearRank ClearInfo::GetRankIgnoreAssist() const
{
    return ClearRank == Objects::ClearRank::AssistFullCombo ? Objects::ClearRank::FullCombo : ClearRank;
}

} // namespace Shared::Objects
