#include "features/characters/CharacterRankView.h"

#include "master/cards/ParameterMasters.h"
#include "master/characters/CharacterMaster.h"
#include "shared/Player.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(CharacterRankView);

Task<> CharacterRankView::RenderAsync(const CharacterMaster* character)
{
    const int rank = Player::GetCharacterRank(character->Id);
    const auto reached = ParameterLevelMaster::Where(
        [rank](const ParameterLevelMaster* row) { return row->NeedsCharacterRank <= rank; });
    _rank->SetNumber(rank);
    _limit->SetText(reached.empty() ? "-" : Format(CommonTextType::CharacterRankEffect, reached.back()->EffectValue));
    return TextureExtensions::BindAsync(character->LoadCharacterRankHeaderAsync(), _image);
}
