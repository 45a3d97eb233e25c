#pragma once

#include "ui/sorting/ISortFilterSaveData.h"

class FriendListSaveData : public SortFilterSaveData<FriendListSaveData> {
public:
    // Resets only the order. The filter is kept, because in this list it is the selected tab. `filterValues` is used
    // only if no setting has been stored yet.
    void ResetSortFilter(std::vector<std::set<int>> filterValues) override;

    static const RecordTable<FriendListSaveData>& Describe();
};
