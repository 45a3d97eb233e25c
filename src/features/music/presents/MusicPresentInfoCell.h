#pragma once

#include "engine/graphics/TextureImage.h"
#include "engine/text/Label.h"
#include "framework/list/ListItemViewBase.h"

class LoopText;
class UnitLogo;

// Shows a song that the player has been given: its cover, its authors and the logo of its band.
class MusicPresentInfoCell : public ListItemViewBase<int> {
public:
    void UpdateData(const int& musicId) override;

private:
    Wired<TextureImage> _musicJacket{this, "_musicJacket"};
    Wired<LoopText> _musicName{this, "_musicName"};
    Wired<LoopText> _unitName{this, "_unitName"};
    Wired<Label> _authors{this, "_authors"};
    Wired<UnitLogo> _unitLogo{this, "_unitLogo"}; // songs that belong to no band all share one logo
};
