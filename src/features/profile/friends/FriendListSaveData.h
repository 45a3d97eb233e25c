#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

// How the list of friends is sorted.
class FriendListSaveData : public SortFilterSaveData<FriendListSaveData> {
public:
    // Keeps the filter, which is the open tab.
    void ResetSortFilter(std::vector<std::set<int>> filterValues) override;

    static const RecordTable<FriendListSaveData>& Describe();
};
