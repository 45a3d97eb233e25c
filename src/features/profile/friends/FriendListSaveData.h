#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

// How the list of friends is sorted.
class FriendListSaveData : public SortFilterSaveData<FriendListSaveData> {
public:
    // Only resets the order. The filter stays, because it is the selected tab.
    void ResetSortFilter(std::vector<std::set<int>> filterValues) override;

    static const RecordTable<FriendListSaveData>& Describe();
};
