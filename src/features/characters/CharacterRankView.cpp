#include "features/characters/CharacterRankView.h"

#include "master/cards/ParameterMasters.h"
#include "master/characters/CharacterMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(CharacterRankView);

Task<> CharacterRankView::RenderAsync(const CharacterMaster* character)
{
    _rank->SetNumber(Player::GetCharacterRank(character->Id));
    _limit->SetText(
        Format(CommonTextType::CharacterRankEffect, Player::GetLimitParameterLevel(character->Id)->EffectValue));
    return TextureExtensions::BindAsync(character->LoadCharacterRankHeaderAsync(), _image);
}
