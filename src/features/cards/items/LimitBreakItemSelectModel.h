#pragma once

#include "features/cards/items/UseItemSelectModel.h"

// The choice of items that pay for a limit break. Items that can be used for the fewest cards come first.
class LimitBreakItemSelectModel : public UseItemSelectModel {
public:
    LimitBreakItemSelectModel(int neededNum, const Items& items);

    // Chooses items without exceeding what is needed. So a rest may remain, which the player has to cover.
    void SetRecommendedSelections() override;
};
