#pragma once

#include "assets/sound/SoundExtensions.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Sequence.h"
#include "engine/widgets/Button.h"
#include "ui/carousel/Carousel.h"

// A vertical carousel that can be opened, and is then as high as `_fullScreenCanvas`. Tapping its frame or the selected
// cell opens or closes it. When it is first shown, it opens by itself.
template <class T> class SlideOpenCarousel : public Carousel<T> {
public:
    bool IsOpen() const { return _isOpen; }

protected:
    float OpenHeight() const { return _fullScreenCanvas->Height(); }

    void OnStart() final
    {
        _closedHeight = this->GetRect()->Height();
        this->OnClickedSelectedCell().Subscribe(this, [this] { Toggle(); });
        SoundExtensions::AddSE(_frame->OnClick).Add(this, [this] { Toggle(); });
        Toggle();
    }

private:
    static constexpr float SlideSeconds = 0.1f;

    void Toggle()
    {
        _isOpen = !_isOpen;
        _slide.Stop();
        _slide =
            Sequence()
                .Append(Animated::Height(this), _isOpen ? _fullScreenCanvas->Height() : _closedHeight, SlideSeconds)
                .Join(Animated::ScaleY(_openArrow), _isOpen ? -1.f : 1.f, SlideSeconds)
                .Play(this);
    }

    Wired<Rect> _fullScreenCanvas{this, "_fullScreenCanvas"};
    Wired<Button> _frame{this, "_frame"};
    Wired<Rect> _openArrow{this, "_openArrow"};
    float _closedHeight = 0;
    bool _isOpen = false;
    Tween _slide;
};
