#pragma once

#include "engine/graphics/Graphic.h"
#include "shared/objects/Card.h"

// Shows a card's rarity as a row of bars, like those of a level meter: one bar for rarity 1, two for rarity 2.
class RarityStarIcon : public Component {
public:
    void Show(const Shared::Objects::Card& card);
    // The first `limitBreakCount` bars have the colour for limit breaks.
    void Show(int rarity, int limitBreakCount = 0);

    Color LimitBreakColorOf(int rarity) const;

private:
    WiredList<Graphic> _rarityStars{this, "_rarityStars"};
    Setting<Color> _plainColor{this, "_plainColor"};
    Setting<Color> _limitBreakColor{this, "_limitBreakColor"};
    // For the highest rarity, `_specialColor` replaces `_plainColor`, and `_specialLimitBreakColor` replaces
    // `_limitBreakColor`.
    Setting<Color> _specialColor{this, "_specialColor"};
    Setting<Color> _specialLimitBreakColor{this, "_specialLimitBreakColor"};
};
