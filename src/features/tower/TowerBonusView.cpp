#include "features/tower/TowerBonusView.h"

#include "engine/layout/CloneShown.h"
#include "framework/adv/ADVFolderPath.h"
#include "master/cards/RarityMaster.h"
#include "master/characters/CharacterMaster.h"
#include "master/quests/TowerMaster.h"
#include "shared/helpers/CommonTexts.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(TowerCharacterBonus);
REGISTER_COMPONENT(TowerAttributeBonus);
REGISTER_COMPONENT(TowerCardBonus);
REGISTER_COMPONENT(TowerBonusView);

namespace {

std::string PercentText(int value)
{
    return fmt::format("+{}%", value);
}

template <class Row> Ref<Row> AddRow(const Wired<Row>& pattern, Ref<Node> parent)
{
    const Ref<Row> row = CloneShown(pattern, parent);
    return row;
}

} // namespace

void TowerCharacterBonus::SetBonusData(int characterId, int bonusValue)
{
    const std::string path = Orvel::ADV::ADVFolderPath::GetCharacterIconPath(characterId);
    ShowTexture(path, _characterFaceIcon, LoadingLook::Transparent);
    _characterName->SetText(CharacterMaster::Get(characterId)->FirstName);
    _bonusParam->SetText(PercentText(bonusValue));
}

void TowerAttributeBonus::SetBonusData(int attributeId, int bonusValue)
{
    const Color color = _styleColors->at(attributeId - 1);
    _backgroundImage->SetColor(color);
    _typeIcon->Show(attributeId);
    _styleText->SetText(AttributeMaster::Get(attributeId)->Name);
    _styleText->SetColor(color.WithAlpha(1));
    _bonusParam->SetText(PercentText(bonusValue));
}

void TowerCardBonus::SetBonusData(int cardId, CardIcon::Settings iconSettings, int bonusValue)
{
    const auto card = std::make_shared<Shared::Objects::Card>();
    card->Id = cardId;
    _cardIcon->SetDataAsync(card, iconSettings).Forget();
    _bonusParam->SetText(PercentText(bonusValue));
}

void TowerBonusView::SetData(const TowerMaster* master)
{
    const ParameterBonusMaster* forCharacters = master->CharacterMatchParameterBonus();
    if (forCharacters && forCharacters->Value > 0 && !master->BonusCharacterIds.empty()) {
        CreateTitle(CommonTextType::Character);
        for (const int characterId : master->BonusCharacterIds)
            AddRow(_characterBonus, _content)->SetBonusData(characterId, forCharacters->Value);
    }
    const ParameterBonusMaster* forAttributes = master->AttributeMatchParameterBonus();
    if (forAttributes && forAttributes->Value > 0 && !master->BonusAttributeIds.empty()) {
        CreateTitle(CommonTextType::Attribute);
        for (const int attributeId : master->BonusAttributeIds)
            AddRow(_attributeBonus, _content)->SetBonusData(attributeId, forAttributes->Value);
    }

    const Ref<Node> cardGrid = _cardBonus->GetNode()->Parent();
    const bool hasCards = !master->CardMatchParameterBonuses().empty() && !master->BonusCardIds.empty();
    cardGrid->SetActive(hasCards);
    if (hasCards) {
        CreateTitle(CommonTextType::Members);
        for (int index = 0; index < std::ssize(master->BonusCardIds); ++index)
            AddRow(_cardBonus, cardGrid)
                ->SetBonusData(master->BonusCardIds[index], {.ShowParameter = false},
                               master->GetCardMatchParameterBonus(index)->Value);
        cardGrid->MoveLast();
    }
}

void TowerBonusView::CreateTitle(CommonTextType title)
{
    AddRow(_bonusTitle, _content)->SetText(GetText(title));
}
