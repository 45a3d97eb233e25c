#include "server/players/Mileage.h"

#include "core/RecordTable.h"
#include "master/missions/MileageMaster.h"
#include "master/system/GameDay.h"
#include "server/calls/Call.h"
#include "shared/helpers/Collections.h"

namespace Server {

const RecordTable<Mileage>& Mileage::Describe()
{
    static const RecordTable<Mileage> table{
        "Mileage",
        {0, "Month", &Mileage::Month},
        {1, "Points", &Mileage::Points},
        {2, "Rank", &Mileage::Rank},
        {3, "IsRankAnnounced", &Mileage::IsRankAnnounced},
        {4, "PointsOfMonths", &Mileage::PointsOfMonths},
    };
    return table;
}

Mileage& Mileage::Of(Call& call)
{
    const Date today = StartOfGameDay(call.Now()).StartOfDay();
    const Date month = today.AddDays(1 - today.Day());
    auto& mileage = call.Record<Mileage>();
    if (mileage.Month == month)
        return mileage;

    // The points of all months are kept. So if the server's clock shows a wrong month for a while, the player loses no
    // points and no rank.
    OrderedMap<Date, int> points = std::move(mileage.PointsOfMonths);
    points[mileage.Month] = mileage.Points;
    const int lastMonthsPoints = Orvel::Extensions::GetOrDefault(points, month.AddMonths(-1));
    mileage = {.Month = month,
               .Points = Orvel::Extensions::GetOrDefault(points, month),
               .Rank = MileageMaster::Get(lastMonthsPoints)->Rank,
               .PointsOfMonths = std::move(points)};
    return mileage;
}

void Mileage::AddSpentDiamonds(int amount, Date now)
{
    Points += CampaignCategoryExtensions::GetValue(CampaignCategory::Mileage, now, amount);
}

} // namespace Server
