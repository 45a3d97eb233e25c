#pragma once

#include "features/missions/panels/MissionPanelPresenterBase.h"

class TutorialMissionPresenter : public MissionPanelPresenterBase {
public:
    MissionCategory Category() const override { return MissionCategory::Tutorial; }
    Task<> OpenAsync() override;
};
