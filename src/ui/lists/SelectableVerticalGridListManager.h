#pragma once

#include "engine/streams/Subject.h"
#include "framework/list/VerticalGridListManager.h"
#include "ui/lists/SelectableListItemViewBase.h"

// A grid that tells which item was tapped. It remembers no selection.
template <class TView, class TData, class TContext = Nothing>
class SelectableVerticalGridListManager : public VerticalGridListManager<TView, TData, TContext> {
public:
    const Stream<TData>& OnSelected() const { return _onSelected; }

    void SetList(std::vector<TData> dataList, float contentPosition = 0) override
    {
        VerticalGridListManager<TView, TData, TContext>::SetList(std::move(dataList), contentPosition);
        // The item goes out as a copy, for a subscriber may set another list.
        for (const Ref<TView>& view : this->_listItemViewList)
            view->OnSelected().Add(this, [this, view] { _onSelected.Emit(TData(this->_dataList.at(view->ID))); });
    }

private:
    Subject<TData> _onSelected;
};
