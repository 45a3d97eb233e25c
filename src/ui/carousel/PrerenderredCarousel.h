#pragma once

#include "engine/layout/Clone.h"
#include "ui/carousel/ArrowAttachedCarousel.h"
#include "ui/carousel/PrerenderedCarouselCell.h"

// A carousel for pages that take long to fill. SetData() fills a separate view for each item, so nothing is filled
// while the player scrolls. A cell that shows an item takes the item's view as its child. TView derives from
// PrerenderedCarouselCellView<TData>. The views are clones of `_view`, which is inactive in the layout.
template <class TView, class TData> class PrerenderredCarousel : public ArrowAttachedCarousel<Ref<TView>> {
public:
    using ArrowAttachedCarousel<Ref<TView>>::SetData;

    void SetData(const std::vector<TData>& items)
    {
        while (_cachedViews.size() < items.size())
            _cachedViews.push_back(Clone<TView>(_view, this->GetNode()));
        for (const Ref<TView>& view : _cachedViews)
            view->SetActive(false);
        for (std::size_t index = 0; index < items.size(); ++index)
            _cachedViews[index]->SetData(items[index]);
        SetData(std::vector(_cachedViews.begin(), _cachedViews.begin() + items.size()));
    }

private:
    Wired<TView> _view{this, "_view"};
    std::vector<Ref<TView>> _cachedViews;
};
