#include "features/music/select/MusicSelectCarousel.h"

#include "engine/base/OnExit.h"

REGISTER_COMPONENT(MusicSelectCarousel, LoopListBase);

void MusicSelectCarousel::SetData(std::vector<ChartItem> items)
{
    _isMovedByCode = true;
    const OnExit listenAgain([this] { _isMovedByCode = false; });
    const bool loops = std::ssize(items) >= _loopsFrom;
    ++_listNumber;
    Carousel::SetData(std::move(items));
    if (loops != Loops())
        SetLoops(loops);
}

void MusicSelectCarousel::Select(const ChartItem& item, bool)
{
    // The item in the middle is not selected again, because that would stop the carousel while it is still turning.
    const auto index = static_cast<int>(std::ranges::find(Items(), item) - Items().begin());
    if (index == Count() || index == SelectedIndex())
        return;
    _isMovedByCode = true;
    const OnExit listenAgain([this] { _isMovedByCode = false; });
    Carousel::Select(index, true, 0);
}

void MusicSelectCarousel::OnWake()
{
    OnSelectedChanged().Skip(1).Subscribe(this, [this](int index) {
        if (!_isMovedByCode && Count() > 0)
            _onSelected.Emit(Items()[index]);
    });
}
