#include "features/profile/friends/FriendListModel.h"

#include "features/profile/friends/FriendListSaveData.h"

using Shared::Objects::FriendProfile;
using Shared::Objects::FriendStatus;

const EnumTable& DescribeEnum(FriendFilterType)
{
    using enum FriendFilterType;
    static const EnumTable table{
        {Friend, "Friend", "好友列表"},
        {Sent, "Sent", "申請中列表"},
        {Pending, "Pending", "待確認列表"},
    };
    return table;
}

const EnumTable& DescribeEnum(FriendSortType)
{
    static const EnumTable table{
        {FriendSortType::RegisterDate, "RegisterDate", "登錄順"},
        {FriendSortType::LastLoginDate, "LastLoginDate", "最後一次登入"},
        {FriendSortType::Level, "Level", "RANK"},
    };
    return table;
}

FriendListModel::FriendListModel(const std::vector<FriendProfile>& friends)
{
    std::vector<FriendEntry> entries;
    for (const FriendProfile& other : friends)
        entries.push_back(std::make_shared<FriendProfile>(other));

    using Sort = SortItem<FriendEntry>;
    const auto by = [](FriendSortType type, Sort::KeyGetter keyOf) { return Sort::CreateItem(type, std::move(keyOf)); };
    const FilterGroup tabs{
        {CommonTextType::FriendList, [](const FriendEntry& other) { return other->Status > FriendStatus::Pending; }},
        {CommonTextType::RequestingList, [](const FriendEntry& other) { return other->Status == FriendStatus::Sent; }},
        {CommonTextType::PendingApprovalList,
         [](const FriendEntry& other) { return other->Status == FriendStatus::Pending; }},
    };
    Initialize(
        std::move(entries), std::make_shared<FriendListSaveData>(FriendListSaveData::Load()),
        {by(FriendSortType::RegisterDate, [](const FriendEntry& other) { return other->CreatedAt; }),
         by(FriendSortType::LastLoginDate, [](const FriendEntry& other) { return other->Profile->LastLoginAt; }),
         by(FriendSortType::Level, [](const FriendEntry& other) { return std::int64_t{other->Profile->Level.Value}; })},
        {tabs}, {0});
}

int FriendListModel::PendingCount() const
{
    return static_cast<int>(std::ranges::count(AllData(), FriendStatus::Pending, &FriendProfile::Status));
}

void FriendListModel::SelectFilterItem(int tab)
{
    const SortFilterSetting now = CurrentSetting();
    UpdateSetting({now.SortType(), now.SortDirection(), {std::set{tab}}});
}

void FriendListModel::UpdateStatus(std::int64_t userId, FriendStatus status)
{
    for (const FriendEntry& other : AllData()) {
        if (other->Profile->Id == userId)
            other->Status = status;
    }
    UpdateSetting(CurrentSetting());
}
