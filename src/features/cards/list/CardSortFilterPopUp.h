#pragma once

#include "shared/objects/Card.h"
#include "ui/sorting/FilterTypes.h"
#include "ui/sorting/SortFilterPopup.h"
#include "ui/sorting/SortFilterViewBase.h"

class CardSortFilterView
    : public SortFilterViewBase<CardFilterType, CardParameterType, std::shared_ptr<Shared::Objects::Card>> {};

class CardSortFilterPopUp : public SortFilterPopup<CardSortFilterView, std::shared_ptr<Shared::Objects::Card>> {
protected:
    CommonTextType PopupTitle() const override { return CommonTextType::MemberSortFilter; }
};
