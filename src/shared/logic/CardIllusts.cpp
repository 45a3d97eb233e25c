#include "shared/logic/CardIllusts.h"

#include "master/cards/CardMaster.h"
#include "master/cards/RarityMaster.h"

namespace Shared::Logic {

using Objects::Card;

bool HasIllust(const Card& card, CardIllustType type)
{
    const CardMaster* master = card.Master();
    const bool isUpgradedFromTheStart = master->Rarity()->HasOnlyUpgradedIllust();
    switch (type) {
    case CardIllustType::Normal:
        return !isUpgradedFromTheStart;
    case CardIllustType::LimitBreak:
        return isUpgradedFromTheStart || card.LimitBreakCount > 0;
    case CardIllustType::MaxLimitBreak:
        return master->RarityPrimaryKey >= Card::SpecialIllustMinimumRareLevel
               && card.LimitBreakCount >= master->MaxLimitBreakCount();
    }
    return false;
}

} // namespace Shared::Logic
