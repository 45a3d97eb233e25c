#pragma once

#include "features/cards/items/UseItemSelectModel.h"
#include "master/items/StockMaster.h"

// Items of experience for a card. Those that are made for it come first, and are recommended first; those that are
// made for others never are.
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
