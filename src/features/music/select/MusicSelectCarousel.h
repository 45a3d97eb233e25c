#pragma once

#include "features/music/select/IMusicSelectView.h"
#include "ui/carousel/Carousel.h"

// Shows the songs as if on the rim of a large wheel. The song in the middle is the chosen one.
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

    // With at least this many songs, the list goes round without an end. A shorter list has two ends, because otherwise
    // a song could be visible twice.
    Setting<int> _loopsFrom{this, "_loopsFrom"};
    Subject<ChartItem> _onSelected;
    Subject<ChartItem> _onHold;
    bool _isMovedByCode = false;
    // The number of calls of SetData(). Each cell compares it with the number at which the cell was last filled. So a
    // new list fills all cells again, even if their items are the same.
    int _listNumber = 0;
};
