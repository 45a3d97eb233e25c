#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

// How the list of friends is sorted.
class FriendListSaveData : public SortFilterSaveData<FriendListSaveData> {
public:
    // Resets the order, but not the filter. In this list, the filter is the selected tab, which stays selected.
    void ResetSortFilter(std::vector<std::set<int>> filterValues) override;

    static const RecordTable<FriendListSaveData>& Describe();
};
