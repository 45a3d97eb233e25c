#include "ui/sorting/CheckBox.h"

#include "core/Strings.h"
#include "engine/text/Label.h"
#include "master/characters/CharacterMaster.h"
#include "ui/cards/AttributeIcon.h"
#include "ui/cards/RarityStarIcon.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(CheckBox);

void CheckBox::SetText(std::string_view text)
{
    _text->SetText(text);
}

void CheckBox::ShowUnitLogo(std::string_view unitName)
{
    const UnitMaster* unit = UnitMaster::FirstOrDefault([&](const UnitMaster* row) { return row->Name == unitName; });
    if (!unit || !unit->CanTraining)
        return;
    _unitLogo->Show(unit);
    _text->SetActive(false);
}

void CheckBox::ShowAttribute(std::string_view attributeName)
{
    _attributeIcon->Show(attributeName);
    _attributeText->SetText(attributeName);
    _attributeText->SetActive(true);
    _text->SetActive(false);
}

void CheckBox::ShowRarity(std::string_view rarity)
{
    if (const std::optional<int> stars = ParseInt(rarity)) {
        _rarityStarIcon->Show(*stars, 0);
        _text->SetActive(false);
    }
}

void CheckBox::SetAsRadioButton(Ref<ToggleGroup> group)
{
    _toggle->SetGroup(group);
    _toggleFrame->SetPicture(_radioBottunFrame);
    _toggleFrame->NativeSize();
    _toggleCheck->SetPicture(_radioButtonCheck);
    _toggleCheck->NativeSize();
}
