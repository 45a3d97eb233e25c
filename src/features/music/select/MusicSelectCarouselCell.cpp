#include "engine/canvas/Rect.h"
#include "features/music/select/MusicSelectCarousel.h"
#include "features/music/select/MusicSelectCell.h"
#include "ui/carousel/CarouselCell.h"

// One song on the wheel. The cell moves along the rim but is never tilted, so that the song's name stays easy to read.
class MusicSelectCarouselCell : public CarouselCell<ChartItem> {
    void OnWake() override
    {
        _cell->GetButton()->OnClick.Add(this, [this] { GetContext().OnCellClicked.Emit(Index()); });
        _cell->GetButton()->OnHold().Subscribe(this, [this] { _carousel->_onHold.Emit(_cell->Model()); });
    }

    // Called for all cells whenever the selection changes. Most of them still show the right item, and are not filled
    // again.
    void UpdateContent(const ChartItem& item) override
    {
        if (std::exchange(_listNumber, _carousel->_listNumber) != _carousel->_listNumber || item != _cell->Model())
            _cell->UpdateData(item);
        IsSelected() ? _cell->StartSelectAnimation(true) : _cell->StopSelectAnimation();
    }

    void UpdatePosition(float place) override
    {
        const float height = (0.5f - place) * CarouselContext::YRange;
        const float fallBack = _radius - std::sqrt(std::max(_radius * _radius - height * height, 0.f));
        const float room = _roomAroundChosen * std::clamp(height / GetRect()->Height(), -1.f, 1.f);
        GetRect()->SetPosition({-fallBack, height + room});
    }

    Wired<MusicSelectCell> _cell{this, "_cell"};
    Wired<MusicSelectCarousel> _carousel{this, "_carousel"};
    Setting<float> _radius{this, "_radius"};
    Setting<float> _roomAroundChosen{this, "_roomAroundChosen"};
    int _listNumber = 0;
};

REGISTER_COMPONENT(MusicSelectCarouselCell, LoopCellBase);
