#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

// The live of a tower's floor, in which every card of the tower's deck fires its skill.
class TowerLivePresenter : public LiveScreenBase {
public:
    // Four costumes, of as many different people as the cards have; none without cards.
    static std::vector<int> DrawClubCards(LiveStartInfo::Cards cards);

    using LiveScreenBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    // The song's title waits until the tower's own cut-in has gone.
    Task<> OpenAsync() override { return {}; }

private:
    Task<> PlayAsync() override;
    Task<> SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo);
};
