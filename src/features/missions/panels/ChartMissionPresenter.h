#pragma once

#include "features/missions/panels/MissionPanelPresenterBase.h"

namespace Engine {
class Label;
}

// The screen of the chart missions. Each panel is a grade, for which the player has to clear certain charts without
// assists.
class ChartMissionPresenter : public MissionPanelPresenterBase {
public:
    MissionCategory Category() const override { return MissionCategory::Chart; }
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;

private:
    Wired<Label> _warning{this, "_warning"};
};
