#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

// A live that the player plays alone, with a deck of their own: one song or a medley.
class SingleLivePresenter : public LiveScreenBase {
public:
    using LiveScreenBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);

private:
    Task<> PlayAsync() override;
    Task<> SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo);
};
