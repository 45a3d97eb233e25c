#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

// The live of one floor of a tower. The skill of every card in the tower's deck fires.
class TowerLivePresenter : public LiveScreenBase {
public:
    // Draws the costumes of the four dancers from these cards at random. A character only appears more than once when
    // the cards have fewer than four characters. Empty when there are no cards.
    static std::vector<int> DrawDancerClothes(LiveStartInfo::Cards cards);

    using LiveScreenBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    // Does not show the song's title yet, because the tower's own cut-in is still on the screen. PlayAsync shows it.
    Task<> OpenAsync() override { return {}; }

private:
    Task<> PlayAsync() override;
    Task<> SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo);
};
