#pragma once

#include "features/cards/items/UseItemSelectModel.h"

// The choice of items that pay for a limit break. Items for cards of one rarity come first, then items for one
// character, then all others.
class LimitBreakItemSelectModel : public UseItemSelectModel {
public:
    LimitBreakItemSelectModel(int neededNum, const Items& items);

    // Chooses items up to the amount that the limit break needs, never more. If the chosen items are not enough, the
    // player has to add another item.
    void SetRecommendedSelections() override;
};
