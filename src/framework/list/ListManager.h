#pragma once

#include "framework/list/ViewRing.h"

#include <vector>

namespace Orvel::List {

// A list of any length that costs a few dozen views. TGeometry, a ViewRing, says where the items lie; lists derive
// from VerticalGridListManager or HorizontalGridListManager, which bring it.
template <class TView, class TData, class TContext, class TGeometry> class ListManager : public TGeometry {
public:
    // Measures the template. The views that the next SetList makes get the context.
    void Initialize(TContext context = {})
    {
        _context = std::move(context);
        this->MeasureAndListen();
    }

    // Makes all views anew, for the size that the viewport has now.
    virtual void SetList(std::vector<TData> dataList, float contentPosition = 0)
    {
        _dataList = std::move(dataList);
        this->ShowItems(contentPosition);
    }

    // Items may be changed in place, but neither their number nor their order; UpdateViews shows the change.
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
    // In the order in which they were made. Those for which no item is left are inactive.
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
