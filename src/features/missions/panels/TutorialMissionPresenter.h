#pragma once

#include "features/missions/panels/MissionPanelPresenterBase.h"

// The missions that show a newcomer around.
class TutorialMissionPresenter : public MissionPanelPresenterBase {
public:
    MissionCategory Category() const override { return MissionCategory::Tutorial; }
    Task<> OpenAsync() override;
};
