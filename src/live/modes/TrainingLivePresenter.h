#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

class TrainingLiveManager;

// Free practice of one chart. It costs nothing, records nothing, and ends only by the pause menu.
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
