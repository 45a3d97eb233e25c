#include "ui/carousel/CarouselControl.h"

#include "assets/sound/SoundPlayer.h"
#include "ui/gauges/Indicator.h"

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
    // Nothing has scrolled when the first items arrive, or the last ones go.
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
    OnClickedCell.Emit(index);
    if (!_list.IsAlive())
        return;
    if (index == _context.SelectedIndex.Get()) {
        SoundPlayer::SE().Play(OutgameSE::OK);
        OnClickedSelectedCell.Emit(index);
    } else {
        Select(index, false, _jumpsToTapPosition ? 0 : ScrollSeconds);
    }
}
