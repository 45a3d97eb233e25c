#include "ui/cards/CardFrame.h"

#include "core/Numbers.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(CardFrame);

void CardFrame::Show(const CardMaster* card)
{
    const int rarity = card->RarityPrimaryKey;
    const int attribute = card->AttributePrimaryKey;
    _image->SetPicture(At(*_spritesByRarity, Clamp(rarity, 1, static_cast<int>(_spritesByRarity->size())) - 1));
    const bool isTinted = rarity == 1 && attribute >= 1 && attribute <= std::ssize(*_colorsByAttribute);
    _image->SetColor(isTinted ? At(*_colorsByAttribute, attribute - 1) : Color::White);
}
