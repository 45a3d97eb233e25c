#pragma once

#include "engine/motion/LoopList.h"
#include "ui/carousel/CarouselControl.h"

// A list that shows its selected item in the middle. Tapping another item moves that item to the middle. The cells
// derive from CarouselCell<T>. This is how a class derived from Carousel is registered, and used in a layout:
//
//     REGISTER_COMPONENT(BannerCarousel, LoopListBase);
//
//     <BannerCarousel spacing="0.2" loop="yes">
//       <BannerCell id="_baseObject" size="560 240"/>
//       <Indicator id="_indicator" anchor="bottom center"/>
//     </BannerCarousel>
template <class T> class Carousel : public LoopList<T, CarouselContext> {
public:
    // Keeps the selected index. If there are too few items for this index now, selects the last item.
    virtual void SetData(std::vector<T> data)
    {
        _control.Prepare();
        this->SetItems(std::move(data));
        _control.ShowCount();
    }

    // Scrolls to an item. Every item that the list passes is selected for a moment, with a sound. With `disableSE`, the
    // first of these sounds is left out.
    void Select(int index, bool disableSE = false, float duration = CarouselControl::ScrollSeconds)
    {
        _control.Select(index, disableSE, duration);
    }
    void Jump(int index) { this->JumpTo(index); }
    void StopScroll() { Jump(this->GetContext().SelectedIndex.Get()); }

    // Emits the selected index, first at the time of the subscription, and then after every change. The index is 0 when
    // there are no items.
    const Stream<int>& OnSelectedChanged() { return this->GetContext().SelectedIndex; }
    const Stream<int>& OnClickedCell() const { return _control.OnClickedCell; }
    const Stream<int>& OnClickedSelectedCell() const { return _control.OnClickedSelectedCell; }
    // Emitted whenever the list moves, and after SetData.
    const Stream<>& OnScroll() const { return _control.OnScroll; }
    using LoopListBase::OnScroll;

protected:
    Ref<Node> CellTemplate() const override { return _control.CellTemplate(); }

private:
    CarouselControl _control{*this, this->GetContext()};
};
