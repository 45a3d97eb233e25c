#pragma once

#include "features/missions/panels/MissionBannerButton.h"
#include "ui/paging/MultiPageSelector.h"

// A column of banners. If there is not enough room they overlap: the selected banner is in front, and each of the
// others is partly behind its neighbour on the side of the selected one.
class MissionBannerSelector : public MultiPageSelector<MissionBannerButton, MissionBanner> {
public:
    void UpdateCells() override;

private:
    Wired<Rect[]> _places{this, "_places"}; // the rectangles of the banners, from top to bottom
};
