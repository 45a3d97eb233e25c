#pragma once

#include "master/MasterBase.h"

// What young players may spend in a month. Rows stand in ascending order.
struct ChargeLimitMaster : MasterBase<int, ChargeLimitMaster> {
    int Age = 0; // the row holds below it
    int ChageLimitYen = 0;

    int PrimaryKey() const { return Age; }
    static const RecordTable<ChargeLimitMaster>& Describe();
};
