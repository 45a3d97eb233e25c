#pragma once

#include "features/support/faq/FAQListModel.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/sorting/SortFilterPopup.h"
#include "ui/sorting/SortFilterViewBase.h"

class FAQListSortPopupView : public SortFilterViewBase<FakeEnum, FAQSortType, Shared::Objects::FAQ> {};

class FAQListSortPopup : public SortFilterPopup<FAQListSortPopupView, Shared::Objects::FAQ> {
protected:
    CommonTextType PopupTitle() const override { return CommonTextType::FAQSort; }
};
