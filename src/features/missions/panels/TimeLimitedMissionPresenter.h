#pragma once

#include "features/missions/panels/MissionPanelPresenterBase.h"

// The screen of the daily, weekly and seasonal missions.
class TimeLimitedMissionPresenter : public MissionPanelPresenterBase {
public:
    MissionCategory Category() const override { return MissionCategory::TimeLimited; }
    Task<> OpenAsync() override;
};
