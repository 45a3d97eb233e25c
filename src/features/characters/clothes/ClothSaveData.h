#pragma once

#include "framework/savedata/SaveData.h"

// Which costumes the player has seen on somebody, and whether those they lack are listed.
class ClothSaveData : public Orvel::SaveData::SaveData<ClothSaveData> {
public:
    bool IsNewCloth(int cardId) const { return std::ranges::count(_displayedClothes, cardId) == 0; }
    // These two save at once.
    void SetDisplayed(int cardId);
    void SaveDisplayedSetting(bool isDontHaveClothDisplayed);
    bool GetDisplayedSetting() const { return _isDontHaveClothDisplayed; }

    static const RecordTable<ClothSaveData>& Describe();

private:
    bool _isDontHaveClothDisplayed = true;
    std::vector<int> _displayedClothes; // by card id
};
