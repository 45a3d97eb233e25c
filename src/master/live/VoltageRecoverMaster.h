#pragma once

#include "master/MasterBase.h"

// What it costs to recover stamina. The price depends on how often the player has done so today. Rows stand in
// ascending order.
struct VoltageRecoverMaster : MasterBase<int, VoltageRecoverMaster> {
    int Id = 0;
    int MinRecoveredCount = 0; // the row holds from this recovery of the day on, counted from 1
    int DiamondAmount = 0;
    int VoltageRecoverAmount = 0;

    // The row for the player's next recovery. `count` is how many there are today, with the next one included. Throws
    // when it lies below the first row.
    static const VoltageRecoverMaster* GetByCount(int count);

    int PrimaryKey() const { return Id; }
    static const RecordTable<VoltageRecoverMaster>& Describe();
};
