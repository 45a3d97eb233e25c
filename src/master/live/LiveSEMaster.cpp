#include "master/live/LiveSEMaster.h"

#include "core/Format.h"
#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<LiveSEPackPurchaseMaster> liveSEPackPurchaseRegistration;
static const MasterRegistration<LiveSEPackMaster> liveSEPackRegistration;
static const MasterRegistration<LiveSEMaster> liveSERegistration;

const EnumTable& DescribeEnum(LiveSEPackCategory)
{
    using enum LiveSEPackCategory;
    static const EnumTable table{
        {SoundEffect, "SoundEffect", "效果音"},
        {CharacterVoice, "CharacterVoice", "角色語音"},
        {Collabo, "Collabo", "合作"},
    };
    return table;
}

const RecordTable<LiveSEPackPurchaseMaster>& LiveSEPackPurchaseMaster::Describe()
{
    static const RecordTable<LiveSEPackPurchaseMaster> table{
        "LiveSEPackPurchaseMaster",
        {0, "Id", &LiveSEPackPurchaseMaster::Id},
        {1, "StartDate", &LiveSEPackPurchaseMaster::StartDate},
        {2, "EndDate", &LiveSEPackPurchaseMaster::EndDate},
        {3, "RequiredStockId", &LiveSEPackPurchaseMaster::RequiredStockId},
        {4, "RequiredAmount", &LiveSEPackPurchaseMaster::RequiredAmount},
    };
    return table;
}

const RecordTable<LiveSEPackMaster>& LiveSEPackMaster::Describe()
{
    static const RecordTable<LiveSEPackMaster> table{
        "LiveSEPackMaster",
        {0, "Id", &LiveSEPackMaster::Id},
        {1, "Name", &LiveSEPackMaster::Name},
        {2, "Summary", &LiveSEPackMaster::Summary},
        {3, "Category", &LiveSEPackMaster::Category},
        {4, "StartDate", &LiveSEPackMaster::StartDate},
        {5, "EndDate", &LiveSEPackMaster::EndDate},
    };
    return table;
}

const RecordTable<LiveSEMaster>& LiveSEMaster::Describe()
{
    static const RecordTable<LiveSEMaster> table{
        "LiveSEMaster",
        {0, "Id", &LiveSEMaster::Id},
        {1, "LiveSEPackMasterPrimaryKey", &LiveSEMaster::LiveSEPackMasterPrimaryKey, "LiveSEPackMaster"},
        {2, "Category", &LiveSEMaster::Category},
        {3, "Name", &LiveSEMaster::Name},
        {4, "IsPreset", &LiveSEMaster::IsPreset},
    };
    return table;
}

const LiveSEPackMaster* LiveSEMaster::LiveSEPackMaster() const
{
    return Follow<::LiveSEPackMaster>(LiveSEPackMasterPrimaryKey);
}

const LiveSEPackPurchaseMaster* LiveSEPackMaster::PurchaseMaster() const
{
    return LiveSEPackPurchaseMaster::GetOrDefault(Id);
}

std::string LiveSEMaster::GetAcbPath(int id)
{
    return Format("se/livese_{0:D8}", id);
}
