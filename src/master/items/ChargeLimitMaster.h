#pragma once

#include "master/MasterBase.h"

// How much money young players may spend in a month. Rows stand in ascending order of age.
struct ChargeLimitMaster : MasterBase<int, ChargeLimitMaster> {
    int Age = 0; // the limit is for players below this age
    int ChageLimitYen = 0;

    // Each row is the border between two age groups. GetByAgeUpper() returns the upper border of the group to which
    // `age` belongs, and GetByAgeBottom() the lower border. Null means that the group has no such border.
    static const ChargeLimitMaster* GetByAgeUpper(int age);
    static const ChargeLimitMaster* GetByAgeBottom(int age);
    // The largest int when there is no limit.
    static int GetChargeLimitYen(int age);
    // The text about the limit for players of this age, and a text that lists the limits of all age groups.
    static std::string GetChargeLimitInfo(int age);
    static std::string GetChargeLimitInfo();

    int PrimaryKey() const { return Age; }
    static const RecordTable<ChargeLimitMaster>& Describe();
};
