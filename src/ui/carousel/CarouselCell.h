#pragma once

#include "engine/motion/LoopList.h"
#include "engine/widgets/Button.h"
#include "ui/carousel/CarouselContext.h"

// One cell of a Carousel. UpdateContent is called again whenever the selection changes. Derived classes are registered
// like this:
//
//     REGISTER_COMPONENT(BannerCell, LoopCellBase);
template <class T> class CarouselCell : public LoopCell<T, CarouselContext> {
public:
    bool IsSelected() const { return this->Index() == this->GetContext().SelectedIndex.Get(); }

protected:
    void OnStart() final
    {
        if (_button)
            _button->OnClick.Add(this, [this] { this->GetContext().OnCellClicked.Emit(this->Index()); });
    }

private:
    Wired<Button> _button{this, "_button", Optional};
};
