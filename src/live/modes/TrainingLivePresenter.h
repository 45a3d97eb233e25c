#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

class TrainingLiveManager;

// A training, in which the player practises one chart. It costs nothing, the result is not recorded, and it only ends
// through the pause menu.
class TrainingLivePresenter : public LiveScreenBase {
public:
    using LiveScreenBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    Task<> OpenAsync() override { return {}; }

private:
    Task<> PlayAsync() override;
    Task<> SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo);

    Ref<TrainingLiveManager> _manager;
};
