#pragma once

#include "features/options/sounds/LiveSEPackListModel.h"
#include "ui/sorting/SortFilterPopup.h"
#include "ui/sorting/SortFilterViewBase.h"

class LiveSEPackSortFilterView
    : public SortFilterViewBase<LiveSEPackFilterType, LiveSEPackSortType, LiveSEPackModel::Pointer> {};

class LiveSEPackSortFilterPopup : public SortFilterPopup<LiveSEPackSortFilterView, LiveSEPackModel::Pointer> {
protected:
    CommonTextType PopupTitle() const override { return CommonTextType::LiveSEPackSortFilter; }
};
