#include "features/characters/clothes/ClothSaveData.h"

#include "core/RecordTable.h"

const RecordTable<ClothSaveData>& ClothSaveData::Describe()
{
    static const RecordTable<ClothSaveData> table{
        "ClothSaveData",
        {"_isDontHaveClothDisplayed", &ClothSaveData::_isDontHaveClothDisplayed},
        {"_displayedClothes", &ClothSaveData::_displayedClothes},
    };
    return table;
}

void ClothSaveData::SetDisplayed(int cardId)
{
    _displayedClothes.push_back(cardId);
    Save();
}

void ClothSaveData::SaveDisplayedSetting(bool isDontHaveClothDisplayed)
{
    _isDontHaveClothDisplayed = isDontHaveClothDisplayed;
    Save();
}
