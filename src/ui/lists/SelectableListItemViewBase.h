#pragma once

#include "engine/widgets/Button.h"
#include "framework/list/ListItemViewBase.h"

// A cell of a recycling list that can be tapped.
template <class TData, class TContext = Nothing>
class SelectableListItemViewBase : public ListItemViewBase<TData, TContext> {
public:
    // Cells without a `_button` override this. The list subscribes only once, so it must always be the same event, and
    // must exist as long as the cell.
    virtual Event<>& OnSelected() { return _button->OnClick; }

private:
    Wired<Button> _button{this, "_button", Optional};
};
