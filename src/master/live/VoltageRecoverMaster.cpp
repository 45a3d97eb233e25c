#include "master/live/VoltageRecoverMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<VoltageRecoverMaster> voltageRecoverRegistration;

const RecordTable<VoltageRecoverMaster>& VoltageRecoverMaster::Describe()
{
    static const RecordTable<VoltageRecoverMaster> table{
        "VoltageRecoverMaster",
        {0, "Id", &VoltageRecoverMaster::Id},
        {1, "MinRecoveredCount", &VoltageRecoverMaster::MinRecoveredCount},
        {2, "DiamondAmount", &VoltageRecoverMaster::DiamondAmount},
        {3, "VoltageRecoverAmount", &VoltageRecoverMaster::VoltageRecoverAmount},
    };
    return table;
}

const VoltageRecoverMaster* VoltageRecoverMaster::GetByCount(int count)
{
    return Last([count](const VoltageRecoverMaster* step) { return step->MinRecoveredCount <= count; });
}
