#include "features/characters/select/CharactersUnitCell.h"

#include "features/characters/Members.h"
#include "shared/helpers/Collections.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(CharactersUnitCell);

void CharactersUnitCell::SetData(const UnitMaster* unit)
{
    FontMaterial look = _unitName->GetFontMaterial();
    look.outline.color = unit->GetUnitColor().WithAlpha(BackgroundAlpha);
    _unitName->SetFontMaterial(look);
    _unitName->SetText(unit->Name);

    const auto members = Members::Of(unit);
    Orvel::Extensions::ZipExecute(_characterNames, members, [](Ref<Label> name, const CharacterMaster* member) {
        name->SetText(member->FullName);
    });
    Orvel::Extensions::ZipExecute(_characterIcons, members, [](Ref<TextureImage> icon, const CharacterMaster* member) {
        ShowTexture(member->LoadCharacterIconImageAsync(), icon);
    });
}
