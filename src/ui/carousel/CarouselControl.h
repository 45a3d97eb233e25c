#pragma once

#include "engine/motion/LoopListBase.h"
#include "ui/carousel/CarouselContext.h"

class Indicator;

// The part of a Carousel that does not depend on the type of its items: selection, taps, sounds and the row of dots. In
// layouts, its wired fields and settings are set on the Carousel.
class CarouselControl {
public:
    static constexpr float ScrollSeconds = 0.35f;

    CarouselControl(LoopListBase& list, CarouselContext& context);

    Ref<Node> CellTemplate() const { return _baseObject; }
    // Call Prepare() before the list gets new items, and ShowCount() afterwards.
    void Prepare();
    void ShowCount();
    void Select(int index, bool disableSE, float duration);

    Subject<> OnScroll;
    Subject<int> OnClickedCell;
    Subject<int> OnClickedSelectedCell;

private:
    struct Tap {
        int index = -1;
        double time = 0;
        Vector2 place;
        int inARow = 0; // number of quick taps in a row at about the same place; 2 is a double click
    };

    void TakeIndex(int index);
    void ShowSelection();
    void AnswerTap(int index);
    bool IsRepeated(const Tap& tap) const;
    void BringToMiddle(int index);

    LoopListBase& _list;
    CarouselContext& _context;
    Wired<Node> _baseObject{&_list, "_baseObject"};
    Wired<Indicator> _indicator{&_list, "_indicator", Optional};
    Setting<CarouselScrollDirection> _scrollDirection{&_list, "_scrollDirection", CarouselScrollDirection::Horizontal};
    Setting<bool> _jumpsToTapPosition{&_list, "_JumpToTapPosition"};
    Wired<Node> _emptyMessage{&_list, "_emptyMessage", Optional};
    Tap _latestTap;
    bool _seDisabled = false;
    bool _wasEmpty = true;
};
