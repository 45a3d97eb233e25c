#include "features/club/customize/ClubCustomizeSpotCell.h"

#include "engine/layout/CloneShown.h"
#include "engine/widgets/ScrollView.h"
#include "framework/ui/OnPress.h"

REGISTER_COMPONENT(ClubCustomizeSpotCell);

Ref<ClubCustomizeSpotCell> ClubCustomizeSpotCell::Clone(std::string_view name, std::function<void()> onClick)
{
    const Ref<ClubCustomizeSpotCell> cell = CloneShown(Ref<ClubCustomizeSpotCell>(this));
    for (const Ref<Label>& text : cell->_nameTexts)
        text->SetText(name);
    const auto choose = [cell, onClick = std::move(onClick)] {
        // The chosen cell may have been visible only in part, so it is scrolled into view.
        if (const auto strip = cell->GetNode()->FindAbove<ScrollView>())
            strip->Reveal(*cell->GetRect());
        onClick();
    };
    OnPress(cell.Get(), cell->_button, choose, OutgameSE::Select);
    return cell;
}

void ClubCustomizeSpotCell::SetSelected(bool isSelected)
{
    _activeObject->SetActive(isSelected);
}
