#pragma once

#include "framework/savedata/SaveData.h"

// Stores which of the player's costumes a character has already worn or tried on, because all others are marked as new.
// Also stores whether the grid lists costumes that the player does not own.
class ClothSaveData : public Orvel::SaveData::SaveData<ClothSaveData> {
public:
    bool IsNewCloth(int cardId) const { return std::ranges::count(_displayedClothes, cardId) == 0; }
    // Both setters save at once.
    void SetDisplayed(int cardId);
    void SaveDisplayedSetting(bool isDontHaveClothDisplayed);
    bool GetDisplayedSetting() const { return _isDontHaveClothDisplayed; }

    static const RecordTable<ClothSaveData>& Describe();

private:
    bool _isDontHaveClothDisplayed = true;
    std::vector<int> _displayedClothes; // card ids
};
