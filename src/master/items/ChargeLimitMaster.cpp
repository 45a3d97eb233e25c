#include "master/items/ChargeLimitMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"
#include "shared/helpers/CommonTexts.h"

static const MasterRegistration<ChargeLimitMaster> chargeLimitRegistration;

const RecordTable<ChargeLimitMaster>& ChargeLimitMaster::Describe()
{
    static const RecordTable<ChargeLimitMaster> table{
        "ChargeLimitMaster",
        {0, "Age", &ChargeLimitMaster::Age},
        {1, "ChageLimitYen", &ChargeLimitMaster::ChageLimitYen},
    };
    return table;
}

const ChargeLimitMaster* ChargeLimitMaster::GetByAgeUpper(int age)
{
    return FirstOrDefault([age](const ChargeLimitMaster* row) { return age < row->Age; });
}

const ChargeLimitMaster* ChargeLimitMaster::GetByAgeBottom(int age)
{
    return LastOrDefault([age](const ChargeLimitMaster* row) { return row->Age <= age; });
}

int ChargeLimitMaster::GetChargeLimitYen(int age)
{
    const ChargeLimitMaster* upper = GetByAgeUpper(age);
    return upper ? upper->ChageLimitYen : std::numeric_limits<int>::max();
}

static std::string FromAgeText(const ChargeLimitMaster* bottom)
{
    return bottom ? Format("{0}歲以上", bottom->Age) : "";
}

std::string ChargeLimitMaster::GetChargeLimitInfo(int age)
{
    const ChargeLimitMaster* upper = GetByAgeUpper(age);
    if (!upper)
        return GetText(CommonTextType::NoUpperLimit);
    return Format("{0}{1}歳未滿：<color=#d932d9>每月{2:#,0}日幣(含稅)</color>為止", FromAgeText(GetByAgeBottom(age)),
                  upper->Age, upper->ChageLimitYen);
}

std::string ChargeLimitMaster::GetChargeLimitInfo()
{
    std::string text;
    const ChargeLimitMaster* previous = nullptr;
    for (const ChargeLimitMaster* row : GetList()) {
        text +=
            Format("{0}{1}歳未滿：每月{2:#,0}日幣(含稅)為止\n", FromAgeText(previous), row->Age, row->ChageLimitYen);
        previous = row;
    }
    return previous ? text + Format("{0}歲以上：無限制", previous->Age) : GetText(CommonTextType::NoUpperLimit);
}
