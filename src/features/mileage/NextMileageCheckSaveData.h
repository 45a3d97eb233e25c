#pragma once

#include "framework/savedata/SaveData.h"

// Remembers whether the player has spent diamonds since the last check. If they have, the home screen checks whether
// their mileage rank for next month has risen.
class NextMileageCheckSaveData : public Orvel::SaveData::SaveData<NextMileageCheckSaveData> {
public:
    bool HasUseDiamondRecord() const { return _hasUseDiamondRecord; }
    // Saves at once.
    void RecordUseDiamond();

    // Whether these points reach a higher rank than the points of the last check. False if that check was made for
    // another month.
    bool IsRankedup(const std::string& updateDay, int point) const;
    using SaveData::Save;
    // Stores the result of a check. HasUseDiamondRecord() is then false until the player spends diamonds again.
    void Save(std::string updateDay, int point);

    static const RecordTable<NextMileageCheckSaveData>& Describe();

private:
    std::optional<std::string> _updateDay;
    int _point = 0;
    bool _hasUseDiamondRecord = false;
};
