#include "ui/cards/AttributeIcon.h"

#include "core/Numbers.h"
#include "master/cards/CardMaster.h"

REGISTER_COMPONENT(AttributeIcon);

void AttributeIcon::Show(const Shared::Objects::Card& card)
{
    Show(card.Master()->AttributePrimaryKey);
}

void AttributeIcon::Show(int attributeId)
{
    const std::shared_ptr<Picture> picture = At(*_attributeIconSprites, attributeId - 1LL);
    if (!picture)
        return;
    _attributeIcon->SetPicture(picture);
    _attributeIcon->SetColor(At(*_attributeColors, attributeId - 1));
    SetActive(true);
}

void AttributeIcon::Show(std::string_view attributeName)
{
    const auto isNamedSo = [attributeName](const AttributeMaster* row) { return row->Name == attributeName; };
    if (const AttributeMaster* attribute = AttributeMaster::FirstOrDefault(isNamedSo))
        Show(attribute->Id);
}
