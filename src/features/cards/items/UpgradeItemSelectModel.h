#pragma once

#include "features/cards/items/UseItemSelectModel.h"
#include "master/items/StockMaster.h"

// The choice of items with which a card or its skill gains experience. Items made for this card come first, and are
// recommended first. Items made for other cards are never recommended.
class UpgradeItemSelectModel : public UseItemSelectModel {
public:
    void SetRecommendedSelections() override;

protected:
    UpgradeItemSelectModel(int initialValue, int maxValue, const Items& items, const CardMaster* upgradeCard,
                           int buffMultiplier);
};

class CardUpgradeItemSelectModel : public UpgradeItemSelectModel {
public:
    CardUpgradeItemSelectModel(int initialValue, int maxValue, const Items& items, const CardMaster* upgradeCard)
        : UpgradeItemSelectModel(initialValue, maxValue, items, upgradeCard, StockMaster::BuffExpMultiplier)
    {
    }
};

class SkillUpgradeItemSelectModel : public UpgradeItemSelectModel {
public:
    SkillUpgradeItemSelectModel(int initialValue, int maxValue, const Items& items, const CardMaster* upgradeCard)
        : UpgradeItemSelectModel(initialValue, maxValue, items, upgradeCard, StockMaster::BuffSkillExpMultiplier)
    {
    }
};
