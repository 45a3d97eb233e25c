#pragma once

#include "features/missions/MissionPresenterBase.h"

class MissionTopView;

// The entrance to all missions: a tile for each category. It grants nothing.
class MissionTopPresenter : public MissionPresenterBase {
public:
    Task<> InitializeAsync() override;
    Task<> OpenAsync() override;
    Task<> FinishOpenAsync() override;

private:
    Wired<MissionTopView> _view{this, "_view"};
};
