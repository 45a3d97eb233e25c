#include "features/characters/rank/CharacterRankCheckListView.h"

#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(CharacterRankCheckListCell);
REGISTER_COMPONENT(CharacterRankCheckListView);

void CharacterRankCheckListCell::UpdateData(const std::shared_ptr<Shared::Objects::Card>& card)
{
    _icon->SetDataAsync(card, Context.IconSettings).Forget();
    _textCardLevel->SetNumber(card->Level.Value);
    const int passiveLevel = card->PassiveSkillLevel();
    _textSkillLevel->SetText(passiveLevel > 0 ? fmt::format("{}+{}", card->SkillLevel.Value, passiveLevel)
                                              : std::to_string(card->SkillLevel.Value));
    _textAffection->SetNumber(card->Affection);
    _objCardLevelMax->SetActive(!card->CanLimitBreak() && !card->CanLevelUp());
    _objSkillLevelMax->SetActive(!card->CanSkillLevelUp() && card->StackCount == card->Master()->MaxStackCount());
    _objBlackOutFrame->SetActive(!card->IsCharacterRankTarget());
}
