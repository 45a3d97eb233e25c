#pragma once

#include "master/MasterBase.h"
#include "shared/objects/MissionTypes.h"

enum class CampaignCategory { Mileage = 1, RaidUserExp = 2, RaidUnitExp = 3 };
const EnumTable& DescribeEnum(CampaignCategory);

namespace CampaignCategoryExtensions {

// The value times the rate of the campaign, if one runs at that time; without the fraction.
int GetValue(CampaignCategory category, Date now, int value);

} // namespace CampaignCategoryExtensions

// Multiplies something for a while.
struct CampaignMaster : MasterBase<CampaignCategory, CampaignMaster> {
    CampaignCategory Category{};
    float Rate = 0;
    Date StartDate;
    Date EndDate;

    CampaignCategory PrimaryKey() const { return Category; }
    static const RecordTable<CampaignMaster>& Describe();
};

// The points that a mileage rank needs in a month. Rows stand in ascending order.
struct MileageMaster : MasterBase<MileageRank, MileageMaster> {
    MileageRank Rank{};
    int NeedMilePoint = 0;

    using MasterBase::Get;
    // The rank that so many points reach. Throws when they lie below the first row.
    static const MileageMaster* Get(int point);

    MileageRank PrimaryKey() const { return Rank; }
    static const RecordTable<MileageMaster>& Describe();
};
