#pragma once

#include "master/MasterBase.h"

// The price in diamonds for recovering stamina. It depends on how often the player has already paid diamonds for this
// today. Rows are in ascending order of MinRecoveredCount.
struct VoltageRecoverMaster : MasterBase<int, VoltageRecoverMaster> {
    int Id = 0;
    int MinRecoveredCount = 0; // the first recovery of a day to which the row applies, counted from 1
    int DiamondAmount = 0;
    int VoltageRecoverAmount = 0;

    // Returns the row for the player's next recovery. `count` is the number of recoveries with diamonds today,
    // including the next one. Throws when `count` is below the MinRecoveredCount of the first row.
    static const VoltageRecoverMaster* GetByCount(int count);

    int PrimaryKey() const { return Id; }
    static const RecordTable<VoltageRecoverMaster>& Describe();
};
