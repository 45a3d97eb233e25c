#pragma once

#include "features/missions/panels/MissionPanelPresenterBase.h"

// The screen of the missions that can be done for a day, a week or a season.
class TimeLimitedMissionPresenter : public MissionPanelPresenterBase {
public:
    MissionCategory Category() const override { return MissionCategory::TimeLimited; }
    Task<> OpenAsync() override;
};
