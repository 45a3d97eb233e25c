#include "features/characters/CharacterBackgroundView.h"

#include "master/characters/CharacterMaster.h"
#include "ui/views/UnitLogo.h"

REGISTER_COMPONENT(CharacterBackgroundView);

void CharacterBackgroundView::SetData(const UnitMaster* unit)
{
    SetData(unit->GetUnitColor(), unit);
}

void CharacterBackgroundView::SetData(const CharacterMaster* character)
{
    SetData(ParseColor(character->ColorCode), character->Unit());
}

void CharacterBackgroundView::SetData(std::optional<Color> color, const UnitMaster* unit)
{
    if (color) {
        for (const Ref<Shape>& background : _unitBackgrounds)
            background->SetColor(color->WithAlpha(BackgroundAlpha));
    }
    for (const Ref<UnitLogo>& logo : _unitLogos)
        logo->Show(unit);
}
