#pragma once

#include "shared/logic/UpgradeItems.h"

// One kind of item on offer: how many the player has, has chosen, and may choose.
class UseItemModel {
public:
    // With `allowMaxOver` the last one chosen may go beyond what is needed.
    UseItemModel(int stockId, int stockNum, bool allowMaxOver);

    // Both allow that.
    static UseItemModel ForUpgrade(int stockId, int stockNum, const CardMaster* upgradeCard, int buffMultiplier);
    static UseItemModel ForLimitBreak(int stockId, int stockNum);

    void CalculateMaxUsableNum(int remainingValue);

    const StockMaster* Master;
    int OwnedNum;
    int UsingNum = 0;
    int MaxUsableNum = 0;
    int EffectValue; // of one
    UpgradeItemType Type = UpgradeItemType::Normal;

private:
    bool _allowMaxOver;
};
