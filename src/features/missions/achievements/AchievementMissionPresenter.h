#pragma once

#include "features/missions/MissionPresenterBase.h"
#include "shared/services/MissionRecords.h"

class AchievementListView;

// Lists the achievements. To open it is to fetch their rewards.
class AchievementMissionPresenter : public MissionPresenterBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

private:
    Wired<AchievementListView> _view{this, "_view"};
    Shared::Services::AchievementReceiveResponse _res;
};
