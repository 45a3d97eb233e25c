#pragma once

#include "master/MasterBase.h"

// What young players may spend in a month. Rows stand in ascending order.
struct ChargeLimitMaster : MasterBase<int, ChargeLimitMaster> {
    int Age = 0; // the row holds below it
    int ChageLimitYen = 0;

    // The rows that end and begin the bracket of this age; null where it is open.
    static const ChargeLimitMaster* GetByAgeUpper(int age);
    static const ChargeLimitMaster* GetByAgeBottom(int age);
    // The largest int when there is no limit.
    static int GetChargeLimitYen(int age);
    // The line for one age, and the lines for all.
    static std::string GetChargeLimitInfo(int age);
    static std::string GetChargeLimitInfo();

    int PrimaryKey() const { return Age; }
    static const RecordTable<ChargeLimitMaster>& Describe();
};
