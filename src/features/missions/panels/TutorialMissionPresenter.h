#pragma once

#include "features/missions/panels/MissionPanelPresenterBase.h"

// The screen of the missions that introduce new players to the game.
class TutorialMissionPresenter : public MissionPanelPresenterBase {
public:
    MissionCategory Category() const override { return MissionCategory::Tutorial; }
    Task<> OpenAsync() override;
};
