#pragma once

#include "ui/lists/ExpandableRowList.h"
#include "ui/lists/ExpandableVerticalListItemViewBase.h"

// A list of rows that can be opened, also several at a time. All rows are created at once, so use it only for short
// lists. This is how a derived class is registered, and used in a layout:
//
//     REGISTER_COMPONENT(HelpListManager, ExpandableRowList);
//
//     <HelpListManager>
//       <HelpListCell id="_itemViewBase" style="expandable" active="no"/>
//       <ScrollView id="_scrollRect" style="list"/>
//     </HelpListManager>
template <class TView, class TData> class ExpandableVerticalListManager : public ExpandableRowList {
public:
    virtual void SetList(const std::vector<TData>& items)
    {
        RemoveRows();
        _itemViews.clear();
        for (const TData& item : items)
            _itemViews.emplace_back(AddRow().template As<TView>())->UpdateData(item);
    }

protected:
    std::vector<Ref<TView>> _itemViews;
};
