#include "ui/carousel/CarouselControl.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/app/Clock.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "ui/gauges/Indicator.h"

namespace {

constexpr double DoubleClickSeconds = 0.4;

} // namespace

CarouselControl::CarouselControl(LoopListBase& list, CarouselContext& context) : _list(list), _context(context)
{
    _list.OnMoved.Add(&_list, [this] { OnScroll.Emit(); });
    _list.OnSelected.Add(&_list, [this](int index) { TakeIndex(index); });
    _context.SelectedIndex.Skip(1).Subscribe(&_list, [this] { ShowSelection(); });
    _context.OnCellClicked.Subscribe(&_list, [this](int index) { AnswerTap(index); });
}

void CarouselControl::Prepare()
{
    const bool isVertical = _scrollDirection == CarouselScrollDirection::Vertical;
    _context.ScrollDirection = _scrollDirection;
    _list.SetVertical(isVertical);
    _list.SetViewportLength(isVertical ? CarouselContext::YRange : CarouselContext::XRange);
}

void CarouselControl::ShowCount()
{
    if (_indicator) {
        _indicator->SetUp(_list.Count());
        _indicator->MoveTo(_context.SelectedIndex.Get());
    }
    if (_emptyMessage)
        _emptyMessage->SetActive(_list.Count() == 0);
    OnScroll.Emit();
}

void CarouselControl::Select(int index, bool disableSE, float duration)
{
    _seDisabled = disableSE;
    _list.ScrollTo(index, duration);
}

void CarouselControl::TakeIndex(int index)
{
    // When the list is filled or emptied, the index changes although the list has not scrolled. So no sound is played.
    const bool wasEmpty = std::exchange(_wasEmpty, index < 0);
    if (!std::exchange(_seDisabled, false) && index >= 0 && !wasEmpty)
        SoundPlayer::SE().Play(OutgameSE::Scroll);
    _context.SelectedIndex.Set(std::max(index, 0));
}

void CarouselControl::ShowSelection()
{
    _list.Refresh();
    if (_indicator)
        _indicator->MoveTo(_context.SelectedIndex.Get());
}

void CarouselControl::AnswerTap(int index)
{
    const Tap former = _latestTap;
    // Pointer::Released() is only true for taps with a finger or the mouse. A key press cannot be a part of a double
    // click.
    const int inARow = !Pointer::Released() ? 0 : IsRepeated(former) ? former.inARow + 1 : 1;
    _latestTap = {index, Clock::RealTime(), Pointer::Position(), inARow};
    // The first tap of a double click makes the list scroll, so another item may have moved under the finger. The
    // second tap is ignored if it is on another item. From the third tap on, each tap selects an item, so that the
    // player can quickly go from item to item.
    if (inARow == 2 && index != former.index)
        return;

    OnClickedCell.Emit(index);
    if (!_list.IsAlive())
        return;
    if (index != _context.SelectedIndex.Get())
        return BringToMiddle(index);
    // The touch may have stopped the list while it was scrolling past the tapped item. Without this call, the list
    // would now scroll on to the item that it was moving to.
    if (!_list.IsMoving() && _list.Position() != static_cast<float>(index))
        BringToMiddle(index);
    SoundPlayer::SE().Play(OutgameSE::OK);
    OnClickedSelectedCell.Emit(index);
}

bool CarouselControl::IsRepeated(const Tap& tap) const
{
    const Vector2 way = ToLocal(*_list.GetRect(), Pointer::Position()) - ToLocal(*_list.GetRect(), tap.place);
    return Clock::RealTime() - tap.time < DoubleClickSeconds && way.Length() < _list.Pitch() / 2;
}

void CarouselControl::BringToMiddle(int index)
{
    Select(index, false, _jumpsToTapPosition ? 0 : ScrollSeconds);
}
