#pragma once

#include "features/profile/friends/FriendListModel.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/sorting/SortFilterPopup.h"
#include "ui/sorting/SortFilterViewBase.h"

class FriendListSortPopupView : public SortFilterViewBase<FakeEnum, FriendSortType, FriendEntry> {};

class FriendListSortPopup : public SortFilterPopup<FriendListSortPopupView, FriendEntry> {
protected:
    CommonTextType PopupTitle() const override { return CommonTextType::FriendSort; }
};
