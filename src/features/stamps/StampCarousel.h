#pragma once

#include "ui/carousel/ArrowAttachedCarousel.h"

struct StampMaster;

// Pages of stamps. Its cells come and go as it moves, so it keeps the marks that they show.
class StampCarousel : public ArrowAttachedCarousel<std::vector<const StampMaster*>> {
public:
    // The stamp that was tapped, on whichever page.
    const Stream<const StampMaster*>& OnSetData() const { return _onSetData; }

    // Null selects none.
    void SelectData(const StampMaster* stamp);
    void SetFavoriteSettingStamps(std::vector<const StampMaster*> stamps);

private:
    friend class StampCarouselCell;

    Subject<const StampMaster*> _onSetData;
    const StampMaster* _selected = nullptr;
    std::vector<const StampMaster*> _favorites;
};
