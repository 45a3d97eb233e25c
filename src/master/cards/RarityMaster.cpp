#include "master/cards/RarityMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<RarityMaster> rarityRegistration;
static const MasterRegistration<AttributeMaster> attributeRegistration;

const RecordTable<RarityMaster>& RarityMaster::Describe()
{
    static const RecordTable<RarityMaster> table{
        "RarityMaster",
        {0, "Id", &RarityMaster::Id},
        {1, "MaxLevels", &RarityMaster::MaxLevels},
        {2, "MaxLevelParameterRates", &RarityMaster::MaxLevelParameterRates},
        {3, "LimitBreakBonuses", &RarityMaster::LimitBreakBonuses},
        {4, "SealAmount", &RarityMaster::SealAmount},
        {5, "CardStackBonuses", &RarityMaster::CardStackBonuses},
    };
    return table;
}

const RecordTable<AttributeMaster>& AttributeMaster::Describe()
{
    static const RecordTable<AttributeMaster> table{
        "AttributeMaster",
        {0, "Id", &AttributeMaster::Id},
        {1, "Name", &AttributeMaster::Name},
    };
    return table;
}

std::string RarityMaster::Text() const
{
    if (Id == SpecialId)
        return "SP";
    std::string stars;
    for (int star = 0; star < Id; ++star)
        stars += "★";
    return stars;
}
