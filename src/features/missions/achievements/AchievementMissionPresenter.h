#pragma once

#include "features/missions/MissionPresenterBase.h"
#include "shared/services/MissionRecords.h"

class AchievementListView;

// The screen that lists the achievements. Opening it also collects the rewards that are waiting.
class AchievementMissionPresenter : public MissionPresenterBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

private:
    Wired<AchievementListView> _view{this, "_view"};
    Shared::Services::AchievementReceiveResponse _res;
};
