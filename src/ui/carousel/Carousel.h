#pragma once

#include "engine/motion/LoopList.h"
#include "ui/carousel/CarouselControl.h"

// Shows one item in its middle, which is the selected one; a tap on a neighbour brings that there. Its cells derive
// from CarouselCell<T>. A class derived from it registers with the base LoopListBase:
//
//     <BannerCarousel spacing="0.2" loop="yes">
//       <BannerCell id="_baseObject" size="560 240"/>
//       <Indicator id="_indicator" anchor="bottom center"/>
//     </BannerCarousel>
template <class T> class Carousel : public LoopList<T, CarouselContext> {
public:
    // Keeps the selection, as far as the new items reach.
    virtual void SetData(std::vector<T> data)
    {
        _control.Prepare();
        this->SetItems(std::move(data));
        _control.ShowCount();
    }

    // Every item on the way is selected in turn, with a sound; `disableSE` mutes the first of them.
    void Select(int index, bool disableSE = false, float duration = CarouselControl::ScrollSeconds)
    {
        _control.Select(index, disableSE, duration);
    }
    void Jump(int index) { this->JumpTo(index); }
    void StopScroll() { Jump(this->GetContext().SelectedIndex.Get()); }

    // The present index, then every change. 0 without items.
    const Stream<int>& OnSelectedChanged() { return this->GetContext().SelectedIndex; }
    const Stream<int>& OnClickedCell() const { return _control.OnClickedCell; }
    const Stream<int>& OnClickedSelectedCell() const { return _control.OnClickedSelectedCell; }
    // At every movement, and after SetData.
    const Stream<>& OnScroll() const { return _control.OnScroll; }
    using LoopListBase::OnScroll;

protected:
    Ref<Node> CellTemplate() const override { return _control.CellTemplate(); }

private:
    CarouselControl _control{*this, this->GetContext()};
};
