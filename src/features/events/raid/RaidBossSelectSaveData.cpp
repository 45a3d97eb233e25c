#include "features/events/raid/RaidBossSelectSaveData.h"

#include "core/RecordTable.h"

const RecordTable<RaidBossSelectSaveData>& RaidBossSelectSaveData::Describe()
{
    static const RecordTable<RaidBossSelectSaveData> table{
        "RaidBossSelectSaveData",
        {"SelectRoomId", &RaidBossSelectSaveData::SelectRoomId},
    };
    return table;
}
