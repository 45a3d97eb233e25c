#pragma once

#include "engine/scene/Component.h"
#include "features/missions/IMissionDetailExtensions.h"

class MissionDetailView;

namespace Shared::Services {
struct MissionPanel;
}

// Shows the missions of one panel, each in a row of its own.
class MissionPanelView : public Component {
public:
    int CellNum() const { return static_cast<int>(_detailViews.size()); }

    // Completes when all stamps have been played. The ids of the missions that get a stamp are removed from
    // `status.RewardedIds` at once, so that no mission is stamped twice.
    Task<> SetDataAsync(Shared::Services::MissionPanel& status, bool canReceive, const MissionData& data);
    // Points out the first mission that is not completed yet.
    void ShowTutorialNavigator();

private:
    Wired<MissionDetailView[]> _detailViews{this, "_detailViews"};
};
