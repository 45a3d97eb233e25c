#include "features/profile/friends/FriendListSaveData.h"

void FriendListSaveData::ResetSortFilter(std::vector<std::set<int>> filterValues)
{
    ISortFilterSaveData::ResetSortFilter(SortFilter ? SortFilter->FilterValues() : filterValues);
}

const RecordTable<FriendListSaveData>& FriendListSaveData::Describe()
{
    static const RecordTable<FriendListSaveData> table{"FriendListSaveData", {"SortFilterSetting", SortFilterMember}};
    return table;
}
