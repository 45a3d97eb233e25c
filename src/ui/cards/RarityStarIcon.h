#pragma once

#include "engine/graphics/Graphic.h"
#include "shared/objects/Card.h"

// A card's rarity, as that many bars of the level meter.
class RarityStarIcon : public Component {
public:
    void Show(const Shared::Objects::Card& card);
    // The first `limitBreakCount` bars are lit.
    void Show(int rarity, int limitBreakCount = 0);

    Color LimitBreakColorOf(int rarity) const;

private:
    WiredList<Graphic> _rarityStars{this, "_rarityStars"};
    Setting<Color> _plainColor{this, "_plainColor"};
    Setting<Color> _limitBreakColor{this, "_limitBreakColor"};
    // Instead of these two, for the highest rarity.
    Setting<Color> _specialColor{this, "_specialColor"};
    Setting<Color> _specialLimitBreakColor{this, "_specialLimitBreakColor"};
};
