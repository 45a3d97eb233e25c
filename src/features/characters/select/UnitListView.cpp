#include "features/characters/select/UnitListView.h"

#include "features/characters/Members.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(UnitListView);

Stream<int> UnitListView::OnUnitSelectChanged()
{
    if (!_onUnitSelectChanged)
        _onUnitSelectChanged = ToggleExtensions::OnSelectChanged(Toggles());
    return *_onUnitSelectChanged;
}

void UnitListView::Select(int imageIndex)
{
    ToggleExtensions::ResetToggles(Toggles(), std::cmp_less(imageIndex, _unitToggles.size()) ? imageIndex : 0);
}

void UnitListView::SetNewBadges()
{
    for (int index = 0; std::cmp_less(index, _newBadges.size()); ++index) {
        _newBadges[index]->SetActive(
            std::ranges::any_of(CharacterMaster::GetList(), [index](const CharacterMaster* one) {
                return one->Unit()->ImageIndex() == index && Members::HasNewEpisode(one);
            }));
    }
}
