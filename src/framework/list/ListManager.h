#pragma once

#include "framework/list/ViewRing.h"

#include <vector>

namespace Orvel::List {

// A list of any length that only needs a few dozen views, because it reuses them while it scrolls. Derive a list from
// VerticalGridListManager or HorizontalGridListManager, and not directly from this class. TGeometry tells where the
// items lie, and is itself derived from ViewRing.
template <class TView, class TData, class TContext, class TGeometry> class ListManager : public TGeometry {
public:
    // Measures the item that the layout contains, from which all views are copied. The views that the next SetList()
    // creates get this `context`.
    void Initialize(TContext context = {})
    {
        _context = std::move(context);
        this->MeasureAndListen();
    }

    // Shows these items. All views are created anew, to fit the current size of the viewport.
    virtual void SetList(std::vector<TData> dataList, float contentPosition = 0)
    {
        _dataList = std::move(dataList);
        this->ShowItems(contentPosition);
    }

    // Items may be changed or swapped, but their number must stay the same. Call UpdateViews() to show the changes.
    std::vector<TData>& DataList() { return _dataList; }
    const std::vector<TData>& DataList() const { return _dataList; }

    void UpdateViews()
    {
        for (int id = this->FirstListItemID(); id <= this->LastListItemID(); ++id)
            _listItemViewList[id % this->ViewCount()]->UpdateData(_dataList[id]);
    }

    using TGeometry::UpdateSelection;
    void UpdateSelection(Ref<TView> targetView, const ScrollSnapOptions& options = {})
    {
        UpdateSelection(targetView->ID, options);
    }

protected:
    using TGeometry::TGeometry;

    virtual void UpdateData(Ref<TView> view, int dataId)
    {
        this->PlaceView(*view, dataId);
        view->UpdateData(_dataList[dataId]);
    }

    std::vector<TData> _dataList;
    // In the order in which the views were created, which is not the order of the items. Views without an item are
    // inactive.
    std::vector<Ref<TView>> _listItemViewList;
    TContext _context{};

private:
    int ItemCount() const final { return static_cast<int>(_dataList.size()); }
    void BindView(int slot, int dataId) final { UpdateData(_listItemViewList[slot], dataId); }

    void AdoptViews(const std::vector<Ref<Node>>& views) final
    {
        _listItemViewList.clear();
        for (const Ref<Node>& view : views)
            _listItemViewList.emplace_back(view->Get<TView>())->Context = _context;
    }
};

} // namespace Orvel::List
