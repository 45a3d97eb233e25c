#include "features/characters/select/UnitListView.h"

#include "assets/sound/SoundPlayer.h"
#include "features/characters/Members.h"
#include "master/cards/CardMaster.h"
#include "ui/tabs/ToggleExtensions.h"

REGISTER_COMPONENT(UnitListView);

Stream<int> UnitListView::OnUnitSelectChanged()
{
    if (!_onUnitSelectChanged) {
        // The sound is played here and not by OnSelectChanged(), which would play it only while the first tab is
        // visible. HideEmptyTabs() may have hidden the first tab.
        _onUnitSelectChanged = ToggleExtensions::OnSelectChanged(Toggles(), false);
        _onUnitSelectChanged->Skip(1).Subscribe(this, [](int) { SoundPlayer::SE().Play(OutgameSE::Select); });
    }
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

void UnitListView::HideEmptyTabs()
{
    for (int index = 0; std::cmp_less(index, _unitToggles.size()); ++index) {
        _unitToggles[index]->SetActive(std::ranges::any_of(CardMaster::GetList(), [index](const CardMaster* card) {
            return card->Character()->Unit()->ImageIndex() == index;
        }));
    }
}
