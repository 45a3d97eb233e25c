#pragma once

#include "features/music/select/IMusicSelectView.h"
#include "ui/carousel/Carousel.h"

// The songs on the rim of a wheel; the one in the middle is the chosen one.
class MusicSelectCarousel : public Carousel<ChartItem>, public IMusicSelectView {
public:
    void SetShown(bool isShown) override { SetActive(isShown); }
    const Stream<ChartItem>& OnSelected() const override { return _onSelected; }
    const Stream<ChartItem>& OnHold() const override { return _onHold; }

    void SetData(std::vector<ChartItem> items) override;
    void Select(const ChartItem& item, bool needsRestorePosition) override;

protected:
    void OnWake() override;

private:
    friend class MusicSelectCarouselCell;

    // From this many songs on the wheel goes round; fewer would be seen twice.
    Setting<int> _loopsFrom{this, "_loopsFrom"};
    Subject<ChartItem> _onSelected;
    Subject<ChartItem> _onHold;
    bool _isMovedByCode = false;
    int _listNumber = 0; // Tells the cells that an item which they show already may look different now.
};
