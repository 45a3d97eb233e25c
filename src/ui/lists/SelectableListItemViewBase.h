#pragma once

#include "engine/widgets/Button.h"
#include "framework/list/ListItemViewBase.h"

// A cell of a recycling list that can be tapped.
template <class TData, class TContext = Nothing>
class SelectableListItemViewBase : public ListItemViewBase<TData, TContext> {
public:
    // Cells without a `_button` override this. The list subscribes only once, so this must always return the same
    // event, and the event must exist as long as the cell.
    virtual Event<>& OnSelected() { return _button->OnClick; }

private:
    Wired<Button> _button{this, "_button", Optional};
};
