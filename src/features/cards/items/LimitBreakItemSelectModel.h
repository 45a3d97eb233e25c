#pragma once

#include "features/cards/items/UseItemSelectModel.h"

// The choice of items that pay for a limit break. Items that only fit cards of one rarity come first, then those for
// one character.
class LimitBreakItemSelectModel : public UseItemSelectModel {
public:
    LimitBreakItemSelectModel(int neededNum, const Items& items);

    // Chooses items, but never more than the limit break needs. If they do not add up exactly, the player has to add an
    // item for the rest.
    void SetRecommendedSelections() override;
};
