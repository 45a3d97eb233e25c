#include "shared/logic/LiveTypes.h"

const EnumTable& DescribeEnum(ChartDifficulty)
{
    using enum ChartDifficulty;
    static const EnumTable table{
        {None, "None", "無"},   {Easy, "Easy", "Easy"},       {Normal, "Normal", "Normal"},
        {Hard, "Hard", "Hard"}, {Expert, "Expert", "Expert"},
    };
    return table;
}

const EnumTable& DescribeEnum(ChartSectionType)
{
    using enum ChartSectionType;
    static const EnumTable table{
        {Full, "Full", "全區間"},
        {Begin, "Begin", "開始"},
        {Middle, "Middle", "中間"},
        {End, "End", "結束"},
        {DJSimulator, "DJSimulator", "DJSimulator用"},
    };
    return table;
}

const EnumTable& DescribeEnum(LiveType)
{
    using enum LiveType;
    static const EnumTable table{
        {Single, "Single"},
        {Medley, "Medley"},
        {SingleBattle, "SingleBattle"},
    };
    return table;
}

const EnumTable& DescribeEnum(ScoreRank)
{
    using enum ScoreRank;
    static const EnumTable table{
        {D, "D", "D RANK"}, {C, "C", "C RANK"}, {B, "B", "B RANK"},
        {A, "A", "A RANK"}, {S, "S", "S RANK"}, {SS, "SS", "SS RANK"},
    };
    return table;
}

const EnumTable& DescribeEnum(ComboRank)
{
    using enum ComboRank;
    static const EnumTable table{
        {D, "D", "D RANK"}, {C, "C", "C RANK"}, {B, "B", "B RANK"},
        {A, "A", "A RANK"}, {S, "S", "S RANK"}, {SS, "SS", "SS RANK"},
    };
    return table;
}

namespace Shared::Logic {

const EnumTable& DescribeEnum(Evaluation)
{
    using enum Evaluation;
    static const EnumTable table{
        {JustPerfect, "JustPerfect"},
        {Perfect, "Perfect"},
        {Great, "Great"},
        {Good, "Good"},
        {Bad, "Bad"},
        {Miss, "Miss"},
        {None, "None"},
    };
    return table;
}

} // namespace Shared::Logic
