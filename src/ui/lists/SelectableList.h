#pragma once

#include "engine/streams/Subject.h"
#include "ui/lists/SelectableListItemViewBase.h"

// Extends a recycling list with an event that reports which item was tapped. A selection is not stored.
template <class TList, class TData> class SelectableList : public TList {
public:
    const Stream<TData>& OnSelected() const { return _onSelected; }

    void SetList(std::vector<TData> dataList, float contentPosition = 0) override
    {
        TList::SetList(std::move(dataList), contentPosition);
        // Emits a copy of the item, because a subscriber may replace the list, and the item with it.
        for (const auto& view : this->_listItemViewList)
            view->OnSelected().Add(this, [this, view] { _onSelected.Emit(TData(this->_dataList.at(view->ID))); });
    }

private:
    Subject<TData> _onSelected;
};
