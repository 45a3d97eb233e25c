#include "ui/cards/RarityStarIcon.h"

#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(RarityStarIcon);

void RarityStarIcon::Show(const Shared::Objects::Card& card)
{
    Show(card.Master()->RarityPrimaryKey, card.LimitBreakCount);
}

Color RarityStarIcon::LimitBreakColorOf(int rarity) const
{
    return rarity == RarityMaster::SpecialId ? _specialLimitBreakColor : _limitBreakColor;
}

void RarityStarIcon::Show(int rarity, int limitBreakCount)
{
    const Color unlit = rarity == RarityMaster::SpecialId ? _specialColor : _plainColor;
    for (int index = 0; index < _rarityStars.Count(); ++index) {
        _rarityStars[index]->SetActive(index < rarity);
        _rarityStars[index]->SetColor(index < limitBreakCount ? LimitBreakColorOf(rarity) : unlit);
    }
    SetActive(true);
}
