#pragma once

#include "framework/savedata/SaveData.h"

// Remembers that diamonds were spent, so that the home screen looks whether next month's mileage rank has risen.
class NextMileageCheckSaveData : public Orvel::SaveData::SaveData<NextMileageCheckSaveData> {
public:
    bool HasUseDiamondRecord() const { return _hasUseDiamondRecord; }
    // Saves at once.
    void RecordUseDiamond();

    // Whether the points reach a higher rank than those that were recorded for the same day.
    bool IsRankedup(const std::string& updateDay, int point) const;
    using SaveData::Save;
    // Records a check, which settles the spending up to now.
    void Save(std::string updateDay, int point);

    static const RecordTable<NextMileageCheckSaveData>& Describe();

private:
    std::optional<std::string> _updateDay;
    int _point = 0;
    bool _hasUseDiamondRecord = false;
};
