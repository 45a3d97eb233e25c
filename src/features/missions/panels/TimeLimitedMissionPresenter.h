#pragma once

#include "features/missions/panels/MissionPanelPresenterBase.h"

// The missions of the day, the week or a season.
class TimeLimitedMissionPresenter : public MissionPanelPresenterBase {
public:
    MissionCategory Category() const override { return MissionCategory::TimeLimited; }
    Task<> OpenAsync() override;
};
