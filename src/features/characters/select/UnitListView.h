#pragma once

#include "engine/widgets/Toggle.h"

// The tabs of the bands, by their image index.
class UnitListView : public Component {
public:
    // A subscriber hears at once which tab is on.
    Stream<int> OnUnitSelectChanged();
    void Select(int imageIndex);
    void SetNewBadges();
    // Those of bands without members.
    void HideEmptyTabs();

private:
    std::vector<Ref<Toggle>> Toggles() const { return {_unitToggles.begin(), _unitToggles.end()}; }

    Wired<Toggle[]> _unitToggles{this, "_unitToggles"};
    Wired<Node[]> _newBadges{this, "_newBadges"};
    std::optional<Stream<int>> _onUnitSelectChanged; // made once, for making it adds the sound
};
