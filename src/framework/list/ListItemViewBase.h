#pragma once

#include "engine/scene/Component.h"
#include "engine/streams/Stream.h"

namespace Orvel::List {

// What all views of list items have, whatever they show.
class ListItemView : public Component {
public:
    // The index of the item that it shows now. That changes as the list scrolls, so read it when the tap comes.
    int ID = 0;
};

// One cell of a recycling list. The context is what the list hands to all of its cells, a copy to each.
template <class TData, class TContext = Nothing> class ListItemViewBase : public ListItemView {
public:
    // Shows another item. Everything that the former one has set must be set again.
    virtual void UpdateData(const TData& data) = 0;

    TContext Context{};
};

} // namespace Orvel::List

using Orvel::List::ListItemViewBase;
