#include "features/club/customize/ClubCustomizeSpotCell.h"

#include "engine/layout/CloneShown.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(ClubCustomizeSpotCell);

Ref<ClubCustomizeSpotCell> ClubCustomizeSpotCell::Clone(std::string_view name, std::function<void()> onClick)
{
    const Ref<ClubCustomizeSpotCell> cell = CloneShown(Ref<ClubCustomizeSpotCell>(this));
    for (const Ref<Label>& text : cell->_nameTexts)
        text->SetText(name);
    OnPress(cell.Get(), cell->_button, std::move(onClick), OutgameSE::Select);
    return cell;
}

void ClubCustomizeSpotCell::SetSelected(bool isSelected)
{
    _activeObject->SetActive(isSelected);
}
