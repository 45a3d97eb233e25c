#pragma once

#include "engine/scene/Component.h"
#include "engine/streams/Stream.h"

namespace Orvel::List {

// Base of all views that show an item of a list, no matter which type the item has.
class ListItemView : public Component {
public:
    // The index of the item that this view shows now. It changes when the list scrolls, so read it when the player taps
    // and not before.
    int ID = 0;
};

// One cell of a recycling list. Each cell gets a copy of the context that was given to the list.
template <class TData, class TContext = Nothing> class ListItemViewBase : public ListItemView {
public:
    // Shows another item in this cell. Everything that was set for the previous item must be set again.
    virtual void UpdateData(const TData& data) = 0;

    TContext Context{};
};

} // namespace Orvel::List

using Orvel::List::ListItemViewBase;
