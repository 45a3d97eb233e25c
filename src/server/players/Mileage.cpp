#include "server/players/Mileage.h"

#include "core/RecordTable.h"
#include "master/missions/MileageMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"

namespace Server {

const RecordTable<Mileage>& Mileage::Describe()
{
    static const RecordTable<Mileage> table{
        "Mileage",
        {0, "Month", &Mileage::Month},
        {1, "Points", &Mileage::Points},
        {2, "Rank", &Mileage::Rank},
        {3, "IsRankAnnounced", &Mileage::IsRankAnnounced},
    };
    return table;
}

Mileage& Mileage::Of(Call& call)
{
    const Date today = StartOfGameDay(call.Now()).StartOfDay();
    const Date month = today.AddDays(1 - today.Day());
    auto& mileage = call.Record<Mileage>();
    if (mileage.Month < month) {
        const int lastMonthsPoints = mileage.Month == month.AddMonths(-1) ? mileage.Points : 0;
        mileage = {.Month = month, .Rank = MileageMaster::Get(lastMonthsPoints)->Rank};
    }
    return mileage;
}

void Mileage::AddSpentDiamonds(int amount, Date now)
{
    Points += CampaignCategoryExtensions::GetValue(CampaignCategory::Mileage, now, amount);
}

} // namespace Server
