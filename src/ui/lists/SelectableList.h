#pragma once

#include "engine/streams/Subject.h"
#include "ui/lists/SelectableListItemViewBase.h"

// Makes a recycling list tell which item was tapped. It remembers no selection.
template <class TList, class TData> class SelectableList : public TList {
public:
    const Stream<TData>& OnSelected() const { return _onSelected; }

    void SetList(std::vector<TData> dataList, float contentPosition = 0) override
    {
        TList::SetList(std::move(dataList), contentPosition);
        // The item goes out as a copy, for a subscriber may set another list.
        for (const auto& view : this->_listItemViewList)
            view->OnSelected().Add(this, [this, view] { _onSelected.Emit(TData(this->_dataList.at(view->ID))); });
    }

private:
    Subject<TData> _onSelected;
};
