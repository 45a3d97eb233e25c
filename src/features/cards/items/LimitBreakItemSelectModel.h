#pragma once

#include "features/cards/items/UseItemSelectModel.h"

// The choice of items that pay for a limit break. Items for cards of one rarity come first, then items for one
// character, then all others.
class LimitBreakItemSelectModel : public UseItemSelectModel {
public:
    LimitBreakItemSelectModel(int neededNum, const Items& items);

    // Chooses items that together do not give more than the limit break needs. If they give less, the player has to add
    // an item.
    void SetRecommendedSelections() override;
};
