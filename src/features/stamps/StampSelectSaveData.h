#pragma once

#include "features/stamps/StampTabCategory.h"
#include "framework/savedata/SaveData.h"

// What the stamp picker remembers between runs.
class StampSelectSaveData : public Orvel::SaveData::SaveData<StampSelectSaveData> {
public:
    std::vector<int> StampHistory; // the latest first
    StampTabCategory LastSelectCategory = StampTabCategory::Common;

    void Save();
    void OnAfterDeserialize();

    static const RecordTable<StampSelectSaveData>& Describe();

private:
    int _version = 0;
};
