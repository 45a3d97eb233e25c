#pragma once

#include "features/missions/MissionPresenterBase.h"

class MissionTopView;

// The overview of all missions. It has a tile for each category, which leads to the screen of that category. Opening
// the overview collects no rewards.
class MissionTopPresenter : public MissionPresenterBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

private:
    Wired<MissionTopView> _view{this, "_view"};
};
