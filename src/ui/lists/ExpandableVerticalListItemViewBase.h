#pragma once

#include "ui/lists/ExpandableRow.h"

// An unfolding row that shows one item. Register its classes with the base ExpandableRow.
template <class TData> class ExpandableVerticalListItemViewBase : public ExpandableRow {
public:
    // Shows what can be seen of the item while the row is closed.
    virtual void UpdateData(const TData& data) = 0;
};
