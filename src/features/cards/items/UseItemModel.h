#pragma once

#include "shared/logic/UpgradeItems.h"

// One kind of item that can be spent: how many the player has, how many are chosen, and how many may be chosen.
class UseItemModel {
public:
    // With `allowMaxOver`, the last chosen item may give more than is still needed. Otherwise, such an item cannot be
    // added.
    UseItemModel(int stockId, int stockNum, bool allowMaxOver);

    // Both functions set `allowMaxOver` to true.
    static UseItemModel ForUpgrade(int stockId, int stockNum, const CardMaster* upgradeCard, int buffMultiplier);
    static UseItemModel ForLimitBreak(int stockId, int stockNum);

    void CalculateMaxUsableNum(int remainingValue);

    const StockMaster* Master;
    int OwnedNum;
    int UsingNum = 0;
    int MaxUsableNum = 0;
    int EffectValue; // how much one item adds, for example to a card's experience
    UpgradeItemType Type = UpgradeItemType::Normal;

private:
    bool _allowMaxOver;
};
