#include "features/stamps/StampSelectSaveData.h"

#include "core/RecordTable.h"

void StampSelectSaveData::Save()
{
    _version = 1;
    SaveData::Save();
}

void StampSelectSaveData::OnAfterDeserialize()
{
    // Version 0 had no tab for collaborations (Collabo), so the stored numbers of the tabs after Rare are too low by
    // one.
    if (_version == 0 && LastSelectCategory > StampTabCategory::Rare)
        LastSelectCategory = static_cast<StampTabCategory>(std::to_underlying(LastSelectCategory) + 1);
}

const RecordTable<StampSelectSaveData>& StampSelectSaveData::Describe()
{
    static const RecordTable<StampSelectSaveData> table{
        "StampSelectSaveData",
        {"StampHistory", &StampSelectSaveData::StampHistory},
        {"LastSelectCategory", &StampSelectSaveData::LastSelectCategory},
        {"_version", &StampSelectSaveData::_version},
    };
    return table;
}
