#pragma once

#include "engine/scene/Component.h"
#include "features/missions/IMissionDetailExtensions.h"

class MissionDetailView;

namespace Shared::Services {
struct MissionPanel;
}

// The rows of one panel.
class MissionPanelView : public Component {
public:
    int CellNum() const { return static_cast<int>(_detailViews.size()); }

    // Done when the stamps are down. It takes the ids that it stamps out of the status at once, so that they are
    // stamped only once.
    Task<> SetDataAsync(Shared::Services::MissionPanel& status, bool canReceive, const MissionData& data);
    // At the first mission that is left.
    void ShowTutorialNavigator();

private:
    Wired<MissionDetailView[]> _detailViews{this, "_detailViews"};
};
