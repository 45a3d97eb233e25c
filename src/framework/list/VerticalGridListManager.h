#pragma once

#include "framework/list/GridGeometry.h"
#include "framework/list/ListManager.h"

namespace Orvel::List {

// Fills rows from left to right and scrolls up and down. With items as wide as the viewport it is a plain list.
template <class TView, class TData, class TContext = Nothing>
class VerticalGridListManager : public ListManager<TView, TData, TContext, GridGeometry> {
public:
    VerticalGridListManager() : ListManager<TView, TData, TContext, GridGeometry>(GridGeometry::Direction::Vertical) {}

    int GetVisibleRowCount() const { return this->VisibleLineCount(); }

protected:
};

} // namespace Orvel::List

using Orvel::List::VerticalGridListManager;
