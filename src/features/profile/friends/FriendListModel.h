#pragma once

#include "shared/objects/UserProfile.h"
#include "ui/sorting/SortFilterModel.h"

enum class FriendFilterType { Friend, Sent, Pending };
const EnumTable& DescribeEnum(FriendFilterType);

enum class FriendSortType { RegisterDate, LastLoginDate, Level };
const EnumTable& DescribeEnum(FriendSortType);

using FriendEntry = std::shared_ptr<Shared::Objects::FriendProfile>;

// The player's friends and friend requests. The list can only be filtered by its tabs.
class FriendListModel : public SortFilterModel<FriendEntry> {
public:
    explicit FriendListModel(const std::vector<Shared::Objects::FriendProfile>& friends);

    int PendingCount() const;
    void SelectFilterItem(int tab);
    void UpdateStatus(std::int64_t userId, Shared::Objects::FriendStatus status);
};
