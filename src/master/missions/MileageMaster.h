#pragma once

#include "master/MasterBase.h"
#include "shared/objects/MissionTypes.h"

enum class CampaignCategory { Mileage = 1, RaidUserExp = 2, RaidUnitExp = 3 };
const EnumTable& DescribeEnum(CampaignCategory);

namespace CampaignCategoryExtensions {

// Returns the value multiplied by the campaign's rate, rounded down. When no campaign of this category runs at `now`,
// returns the value unchanged.
int GetValue(CampaignCategory category, Date now, int value);

} // namespace CampaignCategoryExtensions

// A campaign. While it runs, one kind of points or experience is multiplied by Rate, depending on Category.
struct CampaignMaster : MasterBase<CampaignCategory, CampaignMaster> {
    CampaignCategory Category{};
    float Rate = 0;
    Date StartDate;
    Date EndDate;

    CampaignCategory PrimaryKey() const { return Category; }
    static const RecordTable<CampaignMaster>& Describe();
};

// How many points a player needs in a month for a mileage rank. Rows stand in ascending order.
struct MileageMaster : MasterBase<MileageRank, MileageMaster> {
    MileageRank Rank{};
    int NeedMilePoint = 0;

    using MasterBase::Get;
    // The highest rank for which this number of points is enough. Throws when it is not enough for any row.
    static const MileageMaster* Get(int point);

    MileageRank PrimaryKey() const { return Rank; }
    static const RecordTable<MileageMaster>& Describe();
};
