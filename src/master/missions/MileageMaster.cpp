#include "master/missions/MileageMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<CampaignMaster> campaignRegistration;
static const MasterRegistration<MileageMaster> mileageRegistration;

const EnumTable& DescribeEnum(CampaignCategory)
{
    using enum CampaignCategory;
    static const EnumTable table{
        {Mileage, "Mileage"},
        {RaidUserExp, "RaidUserExp"},
        {RaidUnitExp, "RaidUnitExp"},
    };
    return table;
}

const RecordTable<CampaignMaster>& CampaignMaster::Describe()
{
    static const RecordTable<CampaignMaster> table{
        "CampaignMaster",
        {0, "Category", &CampaignMaster::Category},
        {1, "Rate", &CampaignMaster::Rate},
        {2, "StartDate", &CampaignMaster::StartDate},
        {3, "EndDate", &CampaignMaster::EndDate},
    };
    return table;
}

const RecordTable<MileageMaster>& MileageMaster::Describe()
{
    static const RecordTable<MileageMaster> table{
        "MileageMaster",
        {0, "Rank", &MileageMaster::Rank},
        {1, "NeedMilePoint", &MileageMaster::NeedMilePoint},
    };
    return table;
}

int CampaignCategoryExtensions::GetValue(CampaignCategory category, Date now, int value)
{
    const CampaignMaster* campaign = CampaignMaster::GetOrDefault(category);
    return campaign && campaign->IsValidTerm(now) ? Truncate(campaign->Rate * static_cast<float>(value)) : value;
}

const MileageMaster* MileageMaster::Get(int point)
{
    return Last([point](const MileageMaster* rank) { return rank->NeedMilePoint <= point; });
}
