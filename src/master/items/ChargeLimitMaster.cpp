#include "master/items/ChargeLimitMaster.h"

#include "core/RecordTable.h"
#include "master/MasterRegistration.h"

static const MasterRegistration<ChargeLimitMaster> chargeLimitRegistration;

const RecordTable<ChargeLimitMaster>& ChargeLimitMaster::Describe()
{
    static const RecordTable<ChargeLimitMaster> table{
        "ChargeLimitMaster",
        {0, "Age", &ChargeLimitMaster::Age},
        {1, "ChageLimitYen", &ChargeLimitMaster::ChageLimitYen},
    };
    return table;
}
