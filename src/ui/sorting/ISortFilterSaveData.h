#pragma once

#include "framework/savedata/SaveData.h"
#include "ui/sorting/SortFilterSetting.h"

#include <optional>

class ISortFilterSaveData {
public:
    virtual ~ISortFilterSaveData() = default;

    // Empty before the first setting is stored.
    std::optional<SortFilterSetting> SortFilter;

    virtual void Save() const = 0;
    // Sets these filters, and sorts the list in the default way: by the first SortItem, descending.
    virtual void ResetSortFilter(std::vector<std::set<int>> filterValues)
    {
        SortFilter = SortFilterSetting(0, SortDirection::Descending, std::move(filterValues));
    }
};

// The base of a list's save data. To store the setting, the derived class adds SortFilterMember to its RecordTable:
//
//     static const RecordTable<FAQListSaveData> table{"FAQListSaveData", {"SortFilterSetting", SortFilterMember}};
template <class T> class SortFilterSaveData : public ISortFilterSaveData, public Orvel::SaveData::SaveData<T> {
public:
    void Save() const override { Orvel::SaveData::SaveData<T>::Save(); }

protected:
    static constexpr std::optional<SortFilterSetting> T::* SortFilterMember = &ISortFilterSaveData::SortFilter;
};
