#include "features/characters/rank/CharacterRankCheckPresenter.h"

#include "app/header/TitleHeaderModule.h"
#include "features/cards/OwnedCards.h"
#include "features/characters/CharacterBackgroundView.h"
#include "features/characters/CharacterDebugStarterBase.h"
#include "features/characters/CharacterRankView.h"
#include "features/characters/rank/CharacterRankCheckListView.h"
#include "master/cards/CardMaster.h"
#include "shared/consts/CharacterRankConsts.h"
#include "shared/helpers/CommonTexts.h"

class CharacterRankCheckDebugStarter : public CharacterDebugStarterBase<CharacterRankCheckPresenter> {};

REGISTER_COMPONENT(CharacterRankCheckPresenter, StandardSceneBase);
REGISTER_COMPONENT(CharacterRankCheckDebugStarter);

Task<> CharacterRankCheckPresenter::InitializeInternalAsync()
{
    const CharacterMaster* character = _context->Character();
    _titleHeaderModule->UpdateData(CommonTextType::Character, CommonTextType::CharacterRankCheck);
    _backgroundView->SetData(character);
    _textAttention->SetText(Format(CommonTextType::CharacterRankAffectionBorderWarning,
                                   Shared::Consts::CharacterRankConsts::AffectionBorder));

    auto cards = OwnedCards();
    std::erase_if(cards,
                  [character](const auto& card) { return card->Master()->CharacterPrimaryKey != character->Id; });
    int levels = 0;
    int skillLevels = 0;
    for (const auto& card : cards) {
        if (card->IsCharacterRankTarget()) {
            levels += card->Level.Value;
            skillLevels += card->SkillLevel.Value + card->PassiveSkillLevel();
        }
    }
    _textTotalCardLv->SetNumber(levels);
    _textTotalSkillLv->SetNumber(skillLevels);

    co_await _characterRank->RenderAsync(character);
    _listView->Initialize();
    _listView->SetList(std::move(cards));
}
