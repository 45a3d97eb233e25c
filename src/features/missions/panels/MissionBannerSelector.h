#pragma once

#include "features/missions/panels/MissionBannerButton.h"
#include "ui/paging/MultiPageSelector.h"

// A column of banners. If there is not enough room, the banners overlap. The selected banner is in front, and the
// further away another banner is from it, the further behind it lies.
class MissionBannerSelector : public MultiPageSelector<MissionBannerButton, MissionBanner> {
public:
    void UpdateCells() override;

private:
    Wired<Rect[]> _places{this, "_places"}; // the rectangles of the banners, from top to bottom
};
