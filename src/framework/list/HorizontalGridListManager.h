#pragma once

#include "framework/list/GridGeometry.h"
#include "framework/list/ListManager.h"

namespace Orvel::List {

// Fills columns from top to bottom and scrolls sideways.
template <class TView, class TData, class TContext = Nothing>
class HorizontalGridListManager : public ListManager<TView, TData, TContext, GridGeometry> {
public:
    HorizontalGridListManager() : ListManager<TView, TData, TContext, GridGeometry>(GridGeometry::Direction::Horizontal)
    {
    }

    int GetVisibleColumnCount() const { return this->VisibleLineCount(); }

protected:
    int GridRowCount() const { return this->ItemsPerLine(); }
};

} // namespace Orvel::List

using Orvel::List::HorizontalGridListManager;
