#pragma once

#include "features/characters/units/CharacterPopupIconCell.h"

struct UnitMaster;

// A band's name over its members.
class PopupUnitCharactersCell : public Component {
public:
    void Initialize(const UnitMaster* unit, const CharacterPopupIconCell::OnSelect& onSelect, int currentCharacterId);

private:
    Wired<Graphic> _unitNameBaseImage{this, "_unitNameBaseImage"};
    Wired<Label> _unitNameText{this, "_unitNameText"};
    Wired<CharacterPopupIconCell> _characterIconCellBase{this, "_characterIconCellBase"};
};
