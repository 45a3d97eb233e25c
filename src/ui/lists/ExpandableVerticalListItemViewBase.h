#pragma once

#include "ui/lists/ExpandableRow.h"

// An ExpandableRow that shows one item. Derived classes are registered like this:
//
//     REGISTER_COMPONENT(HelpListCell, ExpandableRow);
template <class TData> class ExpandableVerticalListItemViewBase : public ExpandableRow {
public:
    // Fills the part of the row that is visible while the row is closed.
    virtual void UpdateData(const TData& data) = 0;
};
