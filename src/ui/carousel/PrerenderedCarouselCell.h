#pragma once

#include "ui/carousel/CarouselCell.h"

// One page of a carousel that fills each page only once. Despite the name, the page is not rendered in advance:
// Render() is called when the page is shown for the first time after SetData().
template <class TData> class PrerenderedCarouselCellView : public Component {
public:
    bool AlreadyRendered() const { return _alreadyRendered; }

    void SetData(TData data)
    {
        _data = std::move(data);
        _alreadyRendered = false;
    }

    void Show()
    {
        SetActive(true);
        if (!std::exchange(_alreadyRendered, true))
            Render();
    }

protected:
    virtual void Render() = 0;

    TData _data{};

private:
    bool _alreadyRendered = false;
};

// A cell that shows PrerenderedCarouselCellViews. The cell has no view of its own. To show an item, it takes the item's
// view as its child.
template <class TView> class PrerenderedCarouselCell : public CarouselCell<Ref<TView>> {
protected:
    void UpdateContent(const Ref<TView>& view) override
    {
        const Ref<Node> frame = this->GetNode();
        for (const Ref<Node>& child : frame->Children()) {
            if (child != view->GetNode())
                child->SetActive(false);
        }
        view->GetNode()->SetParent(frame);
        view->Show();
    }
};
