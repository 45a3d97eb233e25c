#include "shared/logic/UpgradeItems.h"

#include "master/cards/CardMaster.h"
#include "master/items/StockMaster.h"

namespace Shared::Logic {

UpgradeItemType UpgradeItems::TypeOf(const StockMaster* item, const CardMaster* card)
{
    using enum UpgradeItemType;
    if (item->Rarity >= 1)
        return item->Rarity == card->RarityPrimaryKey ? SameRarity : NotMatched;
    if (item->BuffCharacterId >= 1)
        return item->BuffCharacterId == card->CharacterPrimaryKey ? SameCharacter : NotMatched;
    return Normal;
}

int UpgradeItems::ExpOf(const StockMaster* item, const CardMaster* card, int buffMultiplier)
{
    return TypeOf(item, card) < UpgradeItemType::Normal ? item->Exp * buffMultiplier : item->Exp;
}

bool UpgradeItems::CanLimitBreak(const StockMaster* item, const CardMaster* card)
{
    return item->Category == StockCategory::LimitBreak
           && (item->BuffCharacterId == 0 || item->BuffCharacterId == card->CharacterPrimaryKey)
           && (item->Rarity == 0 || item->Rarity == card->RarityPrimaryKey);
}

bool UpgradeItems::CanRaiseParameters(const StockMaster* item, int characterId)
{
    return item->Category == StockCategory::ParameterLevelUp
           && (item->BuffCharacterId == 0 || item->BuffCharacterId == characterId);
}

} // namespace Shared::Logic
