#include "shared/objects/MissionTypes.h"

const EnumTable& DescribeEnum(MissionCategory)
{
    using enum MissionCategory;
    static const EnumTable table{
        {Achievement, "Achievement", "成就"},
        {Tutorial, "Tutorial", "新手教學"},
        {Chart, "Chart", "段級位認定"},
        {TimeLimited, "TimeLimited", "特別任務"},
    };
    return table;
}

const EnumTable& DescribeEnum(AchieveState)
{
    using enum AchieveState;
    static const EnumTable table{
        {None, "None"},
        {JustComplete, "JustComplete"},
        {Completed, "Completed"},
    };
    return table;
}

namespace Shared::Services {

const EnumTable& DescribeEnum(MissionTarget)
{
    using enum MissionTarget;
    static const EnumTable table{
        {ChangeNoteDesign, "ChangeNoteDesign"},
        {ChangeLiveSettings, "ChangeLiveSettings"},
        {Assist, "Assist"},
        {ShareSetList, "ShareSetList"},
    };
    return table;
}

} // namespace Shared::Services

const EnumTable& DescribeEnum(MileageRank)
{
    using enum MileageRank;
    static const EnumTable table{
        {Normal, "Normal", "一般"}, {Bronze, "Bronze", "普卡"},       {Silver, "Silver", "銀卡"},
        {Gold, "Gold", "金卡"},     {Platinum, "Platinum", "白金卡"},
    };
    return table;
}

const EnumTable& DescribeEnum(DateSelectCategory)
{
    using enum DateSelectCategory;
    static const EnumTable table{
        {None, "None", "無"},
        {Daily, "Daily", "X日後(1:毎日,2:2日後…)"},
        {Weekly, "Weekly", "毎週X(0:日~6:六)"},
        {Monthly, "Monthly", "毎月X日(1~31(月末))"},
    };
    return table;
}
