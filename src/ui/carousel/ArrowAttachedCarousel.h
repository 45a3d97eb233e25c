#pragma once

#include "engine/widgets/Button.h"
#include "ui/carousel/Carousel.h"

// A carousel with an arrow button at each side. An arrow is hidden when there is no further item in its direction.
template <class T> class ArrowAttachedCarousel : public Carousel<T> {
public:
    // Selects the first item. OnSelectedChanged() is emitted even if the first item was selected before.
    void SetData(std::vector<T> data) override
    {
        Carousel<T>::SetData(std::move(data));
        this->SetScrollable(this->Count() > 1);
        if (this->Count() > 0) {
            Selection().Get() == 0 ? Selection().Notify() : Selection().Set(0);
            this->Jump(0);
        }
        ShowArrows();
    }

protected:
    void OnStart() final
    {
        _leftArrow->OnClick.Add(this, [this] { this->Select(Selection().Get() - 1); });
        _rightArrow->OnClick.Add(this, [this] { this->Select(Selection().Get() + 1); });
        Selection().Subscribe(this, [this] { ShowArrows(); });
    }

private:
    Property<int>& Selection() { return this->GetContext().SelectedIndex; }

    void ShowArrows()
    {
        const int last = this->Count() - 1;
        _leftArrow->SetActive(last > 0 && (this->Loops() || Selection().Get() > 0));
        _rightArrow->SetActive(last > 0 && (this->Loops() || Selection().Get() < last));
    }

    Wired<Button> _leftArrow{this, "_leftArrow"};
    Wired<Button> _rightArrow{this, "_rightArrow"};
};
