#include "ui/cards/RarityStarIcon.h"

REGISTER_COMPONENT(RarityStarIcon);

void RarityStarIcon::Show(int rarity, int limitBreakCount)
{
    constexpr int SpecialRarity = 7;
    const Color unlit = rarity == SpecialRarity ? _specialColor : _plainColor;
    for (int index = 0; index < _rarityStars.Count(); ++index) {
        _rarityStars[index]->SetActive(index < rarity);
        _rarityStars[index]->SetColor(index < limitBreakCount ? *_limitBreakColor : unlit);
    }
    SetActive(true);
}
