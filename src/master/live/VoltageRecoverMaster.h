#pragma once

#include "master/MasterBase.h"

// What stamina costs from some recovery of the day on. Rows stand in ascending order.
struct VoltageRecoverMaster : MasterBase<int, VoltageRecoverMaster> {
    int Id = 0;
    int MinRecoveredCount = 0; // counted from 1
    int DiamondAmount = 0;
    int VoltageRecoverAmount = 0;

    int PrimaryKey() const { return Id; }
    static const RecordTable<VoltageRecoverMaster>& Describe();
};
