#pragma once

#include "master/MasterBase.h"
#include "shared/objects/MissionTypes.h"

enum class CampaignCategory { Mileage = 1, RaidUserExp = 2, RaidUnitExp = 3 };
const EnumTable& DescribeEnum(CampaignCategory);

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

    MileageRank PrimaryKey() const { return Rank; }
    static const RecordTable<MileageMaster>& Describe();
};
