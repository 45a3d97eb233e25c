#pragma once

#include "framework/savedata/SaveData.h"

// Remembers that diamonds were spent, so that the home screen looks whether next month's mileage rank has risen.
class NextMileageCheckSaveData : public Orvel::SaveData::SaveData<NextMileageCheckSaveData> {
public:
    bool HasUseDiamondRecord() const { return _hasUseDiamondRecord; }
    // Saves at once.
    void RecordUseDiamond();

    static const RecordTable<NextMileageCheckSaveData>& Describe();

private:
    bool _hasUseDiamondRecord = false;
};
