#include "debug/gallery/ReportingPage.h"
#include "engine/canvas/Rect.h"
#include "ui/scrolling/ScrollRectExtensions.h"
#include "ui/scrolling/SlidingWindow.h"
#include "ui/scrolling/Swapper.h"

namespace {

// The gallery page for windows that slide in and out, tiles that can be swapped, and a list that scrolls to an item.
class SlidingPage : public ReportingPage {
    void OnStart() override
    {
        for (const Ref<SlidingWindow>& window : GetNode()->FindAll<SlidingWindow>())
            window->OnPushOpenButton().Add(this, [window] { window->Toggle(); });

        _swapper->Initialize();
        for (int index = 0; index < _tiles.Count(); ++index)
            _tiles[index]->OnClick.Add(this, [this, index] { Choose(index); });

        for (int focus = 0; focus < _focusButtons.Count(); ++focus) {
            _focusButtons[focus]->OnClick.Add(this, [this, focus] {
                ScrollRectExtensions::VerticallyScrollTo(_list, _target, 0.3f, static_cast<ScrollRectFocusType>(focus));
            });
        }
    }

    void Choose(int index)
    {
        if (!_swapper->IsActive())
            return Report(fmt::format("tile: {}", index));
        const auto swap = [this](int first, int second) { return SwapAsync(first, second); };
        _swapper->SelectSwapTargetAsync(index, _tiles[index]->GetRect(), swap).Forget();
    }

    Task<> SwapAsync(int first, int second)
    {
        const Ref<Rect> one = _tiles[first]->GetRect();
        const Ref<Rect> other = _tiles[second]->GetRect();
        Animate(this, Animated::Position(one), other->Position(), 0.25f);
        co_await Animate(this, Animated::Position(other), one->Position(), 0.25f);
        Report(fmt::format("swapped: {} and {}", first, second));
    }

    Wired<Swapper> _swapper{this, "_swapper"};
    Wired<Button[]> _tiles{this, "_tiles"};
    Wired<ScrollView> _list{this, "_list"};
    Wired<Rect> _target{this, "_target"};
    Wired<Button[]> _focusButtons{this, "_focusButtons"};
};

} // namespace

REGISTER_COMPONENT(SlidingPage, ReportingPage);
