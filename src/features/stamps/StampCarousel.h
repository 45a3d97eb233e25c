#pragma once

#include "ui/carousel/ArrowAttachedCarousel.h"

struct StampMaster;

// Shows pages of stamps. Its cells are recycled while it scrolls, so the carousel itself remembers which stamp is
// selected and which are favourites.
class StampCarousel : public ArrowAttachedCarousel<std::vector<const StampMaster*>> {
public:
    // The name misleads: this emits each stamp that the player taps, on any page.
    const Stream<const StampMaster*>& OnSetData() const { return _onSetData; }

    // Null clears the selection.
    void SelectData(const StampMaster* stamp);
    void SetFavoriteSettingStamps(std::vector<const StampMaster*> stamps);

private:
    friend class StampCarouselCell;

    Subject<const StampMaster*> _onSetData;
    const StampMaster* _selected = nullptr;
    std::vector<const StampMaster*> _favorites;
};
