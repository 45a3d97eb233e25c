#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

struct QuestBlockMaster;

// The live of one block of a quest. The block determines the chart, the deck, the settings and the assists.
class QuestLivePresenter : public LiveScreenBase {
public:
    using LiveScreenBase::InitializeAsync;
    // `afterRecovery` is true when the player has just bought more plays.
    Task<> InitializeAsync(const QuestBlockMaster* master, bool afterRecovery);

protected:
    void OnDestroy() override;

private:
    Task<> SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo, const QuestBlockMaster* block, bool afterRecovery);
};
