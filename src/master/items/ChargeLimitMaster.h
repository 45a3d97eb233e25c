#pragma once

#include "master/MasterBase.h"

// How much money young players may spend in a month. Rows stand in ascending order of age.
struct ChargeLimitMaster : MasterBase<int, ChargeLimitMaster> {
    int Age = 0; // the limit is for players below this age
    int ChageLimitYen = 0;

    // Every row ends one age group and begins the next. These return the row at the end and at the beginning of the
    // group to which `age` belongs, or null where the group is open.
    static const ChargeLimitMaster* GetByAgeUpper(int age);
    static const ChargeLimitMaster* GetByAgeBottom(int age);
    // The largest int when there is no limit.
    static int GetChargeLimitYen(int age);
    // The text for the group to which `age` belongs, and a text that lists all groups.
    static std::string GetChargeLimitInfo(int age);
    static std::string GetChargeLimitInfo();

    int PrimaryKey() const { return Age; }
    static const RecordTable<ChargeLimitMaster>& Describe();
};
