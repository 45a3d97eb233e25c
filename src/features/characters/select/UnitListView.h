#pragma once

#include "engine/widgets/Toggle.h"

// The tabs with which the player chooses a band. The index of a tab is the ImageIndex() of its band.
class UnitListView : public Component {
public:
    // Emits the index of the selected tab, at once for each new subscriber and then after every change.
    Stream<int> OnUnitSelectChanged();
    void Select(int imageIndex);
    void SetNewBadges();
    // Hides the tabs of bands whose members have no cards.
    void HideEmptyTabs();

private:
    std::vector<Ref<Toggle>> Toggles() const { return {_unitToggles.begin(), _unitToggles.end()}; }

    Wired<Toggle[]> _unitToggles{this, "_unitToggles"};
    Wired<Node[]> _newBadges{this, "_newBadges"};
    std::optional<Stream<int>> _onUnitSelectChanged; // created only once; a second stream would play the sound twice
};
