#pragma once

#include "master/MasterBase.h"

// What stamina costs from some recovery of the day on. Rows stand in ascending order.
struct VoltageRecoverMaster : MasterBase<int, VoltageRecoverMaster> {
    int Id = 0;
    int MinRecoveredCount = 0; // counted from 1
    int DiamondAmount = 0;
    int VoltageRecoverAmount = 0;

    // `count` includes the recovery that is about to be made. Throws when it lies below the first row.
    static const VoltageRecoverMaster* GetByCount(int count);

    int PrimaryKey() const { return Id; }
    static const RecordTable<VoltageRecoverMaster>& Describe();
};
