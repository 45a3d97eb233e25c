#pragma once

#include "features/cards/items/UseItemSelectModel.h"

// The choice of items that pay for a limit break. Items for cards of one rarity come first, then items for one
// character, then all others.
class LimitBreakItemSelectModel : public UseItemSelectModel {
public:
    LimitBreakItemSelectModel(int neededNum, const Items& items);

    // Skips items that would exceed the needed amount, even if the chosen items are then not enough. In that case, the
    // player has to add another item.
    void SetRecommendedSelections() override;
};
