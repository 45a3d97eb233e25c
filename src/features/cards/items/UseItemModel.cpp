#include "features/cards/items/UseItemModel.h"

#include "master/items/StockMaster.h"

UseItemModel::UseItemModel(int stockId, int stockNum, bool allowMaxOver)
    : Master(StockMaster::Get(stockId)),
      OwnedNum(stockNum),
      EffectValue(Master->Exp + Master->RecoveryAmount),
      _allowMaxOver(allowMaxOver)
{
}

UseItemModel UseItemModel::ForUpgrade(int stockId, int stockNum, const CardMaster* upgradeCard, int buffMultiplier)
{
    UseItemModel item(stockId, stockNum, true);
    item.Type = Shared::Logic::UpgradeItems::TypeOf(item.Master, upgradeCard);
    item.EffectValue = Shared::Logic::UpgradeItems::ExpOf(item.Master, upgradeCard, buffMultiplier);
    return item;
}

UseItemModel UseItemModel::ForLimitBreak(int stockId, int stockNum)
{
    UseItemModel item(stockId, stockNum, true);
    item.EffectValue = item.Master->Exp;
    return item;
}

void UseItemModel::CalculateMaxUsableNum(int remainingValue)
{
    if (EffectValue == 0)
        return;
    const bool takesOneMore = _allowMaxOver && remainingValue % EffectValue > 0;
    MaxUsableNum = std::min(UsingNum + remainingValue / EffectValue + (takesOneMore ? 1 : 0), OwnedNum);
}
