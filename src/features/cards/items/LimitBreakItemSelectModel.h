#pragma once

#include "features/cards/items/UseItemSelectModel.h"

// Items that pay for a limit break. Those that fit the fewest cards come first.
class LimitBreakItemSelectModel : public UseItemSelectModel {
public:
    LimitBreakItemSelectModel(int neededNum, const Items& items);

    // It wastes nothing, so it may leave a rest for the player to cover.
    void SetRecommendedSelections() override;
};
