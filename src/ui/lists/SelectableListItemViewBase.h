#pragma once

#include "engine/widgets/Button.h"
#include "framework/list/ListItemViewBase.h"

// A cell of a recycling list that can be tapped.
template <class TData, class TContext = Nothing>
class SelectableListItemViewBase : public ListItemViewBase<TData, TContext> {
public:
    // The list listens once, so a cell that has no button gives another event that lasts as long as itself.
    virtual Event<>& OnSelected() { return _button->OnClick; }

private:
    Wired<Button> _button{this, "_button", Optional};
};
