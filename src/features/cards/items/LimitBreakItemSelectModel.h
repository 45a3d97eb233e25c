#pragma once

#include "features/cards/items/UseItemSelectModel.h"

// The choice of items that pay for a limit break. Items for cards of one rarity come first, then items for one
// character, then all others.
class LimitBreakItemSelectModel : public UseItemSelectModel {
public:
    LimitBreakItemSelectModel(int neededNum, const Items& items);

    // Chooses items whose sum does not exceed what the limit break needs. If the sum is too small, the player has to
    // add an item.
    void SetRecommendedSelections() override;
};
