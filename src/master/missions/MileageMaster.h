#pragma once

#include "master/MasterBase.h"
#include "shared/objects/MissionTypes.h"

enum class CampaignCategory { Mileage = 1, RaidUserExp = 2, RaidUnitExp = 3 };
const EnumTable& DescribeEnum(CampaignCategory);

namespace CampaignCategoryExtensions {

// Multiplies the value by the campaign's rate if the campaign runs at that time, and cuts off the fraction. Otherwise
// returns the value as it is.
int GetValue(CampaignCategory category, Date now, int value);

} // namespace CampaignCategoryExtensions

// A campaign, which multiplies something for a while.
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
    // The rank that is reached with this number of points. Throws when the number lies below the first row.
    static const MileageMaster* Get(int point);

    MileageRank PrimaryKey() const { return Rank; }
    static const RecordTable<MileageMaster>& Describe();
};
