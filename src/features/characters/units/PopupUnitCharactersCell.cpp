#include "features/characters/units/PopupUnitCharactersCell.h"

#include "engine/layout/CloneShown.h"
#include "engine/layout/Layouts.h"
#include "features/characters/Members.h"

REGISTER_COMPONENT(PopupUnitCharactersCell);

void PopupUnitCharactersCell::Initialize(const UnitMaster* unit, const CharacterPopupIconCell::OnSelect& onSelect,
                                         int currentCharacterId)
{
    _unitNameText->SetText(unit->Name);
    _unitNameBaseImage->SetColor(unit->GetUnitColor());
    for (const CharacterMaster* member : Members::Of(unit)) {
        const auto cell = CloneShown(_characterIconCellBase);
        cell->SetCharacterIconData(member, onSelect, currentCharacterId);
    }
}
