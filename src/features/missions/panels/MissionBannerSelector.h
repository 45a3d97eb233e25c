#pragma once

#include "features/missions/panels/MissionBannerButton.h"
#include "ui/paging/MultiPageSelector.h"

// A column of banners. Where they do not fit they overlap, and fall away below the chosen one.
class MissionBannerSelector : public MultiPageSelector<MissionBannerButton, MissionBanner> {
public:
    void UpdateCells() override;

private:
    Wired<Rect[]> _places{this, "_places"}; // of the cells
};
