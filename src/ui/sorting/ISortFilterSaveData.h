#pragma once

#include "framework/savedata/SaveData.h"
#include "ui/sorting/SortFilterSetting.h"

#include <optional>

// Stores for a SortFilterModel how the player has sorted and filtered the list.
class ISortFilterSaveData {
public:
    virtual ~ISortFilterSaveData() = default;

    // Empty until a setting has been stored.
    std::optional<SortFilterSetting> SortFilter;

    virtual void Save() const = 0;
    // Sets these filters and the default order: by the first way to sort the list, and descending.
    virtual void ResetSortFilter(std::vector<std::set<int>> filterValues)
    {
        SortFilter = SortFilterSetting(0, SortDirection::Descending, std::move(filterValues));
    }
};

// The base of a list's save data. The table of the derived class names the stored member like this:
//
//     static const RecordTable<CardListSaveData> table{"CardListSaveData", {"_setting", SortFilterMember}};
template <class T> class SortFilterSaveData : public ISortFilterSaveData, public Orvel::SaveData::SaveData<T> {
public:
    void Save() const override { Orvel::SaveData::SaveData<T>::Save(); }

protected:
    static constexpr std::optional<SortFilterSetting> T::* SortFilterMember = &ISortFilterSaveData::SortFilter;
};
