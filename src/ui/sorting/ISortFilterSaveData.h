#pragma once

#include "framework/savedata/SaveData.h"
#include "ui/sorting/SortFilterSetting.h"

#include <optional>

// Where a SortFilterModel keeps the player's choice.
class ISortFilterSaveData {
public:
    virtual ~ISortFilterSaveData() = default;

    // Empty until one has been stored.
    std::optional<SortFilterSetting> SortFilter;

    virtual void Save() const = 0;
    // Takes the list's default order and these filters.
    virtual void ResetSortFilter(std::vector<std::set<int>> filterValues)
    {
        SortFilter = SortFilterSetting(0, SortDirection::Descending, std::move(filterValues));
    }
};

// The base of a list's save data, whose table names the member:
//
//     static const RecordTable<CardListSaveData> table{"CardListSaveData", {"_setting", SortFilterMember}};
template <class T> class SortFilterSaveData : public ISortFilterSaveData, public Orvel::SaveData::SaveData<T> {
public:
    void Save() const override { Orvel::SaveData::SaveData<T>::Save(); }

protected:
    static constexpr std::optional<SortFilterSetting> T::* SortFilterMember = &ISortFilterSaveData::SortFilter;
};
