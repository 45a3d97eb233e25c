#pragma once

#include "engine/graphics/Graphic.h"

// A card's rarity, as that many bars of the level meter.
class RarityStarIcon : public Component {
public:
    // The first `limitBreakCount` bars are lit.
    void Show(int rarity, int limitBreakCount = 0);

private:
    WiredList<Graphic> _rarityStars{this, "_rarityStars"};
    Setting<Color> _plainColor{this, "_plainColor"};
    Setting<Color> _specialColor{this, "_specialColor"}; // Instead of the plain one, for the highest rarity.
    Setting<Color> _limitBreakColor{this, "_limitBreakColor"};
};
