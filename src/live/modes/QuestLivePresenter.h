#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

struct QuestBlockMaster;

// The live of a quest's block, which fixes chart, deck, settings and assists.
class QuestLivePresenter : public LiveScreenBase {
public:
    using LiveScreenBase::InitializeAsync;
    // `afterRecovery`: the player has just bought further plays.
    Task<> InitializeAsync(const QuestBlockMaster* master, bool afterRecovery);

protected:
    void OnDestroy() override;

private:
    Task<> SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo, const QuestBlockMaster* block, bool afterRecovery);
};
