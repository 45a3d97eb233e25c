#pragma once

#include "live/modes/LiveScreenBase.h"
#include "live/start/LiveStartInfo.h"

// The live of one floor of a tower. Each card of the deck uses its skill once.
class TowerLivePresenter : public LiveScreenBase {
public:
    // Chooses the costumes of the four dancers from these cards at random. The same character only dances twice when
    // the cards have fewer than four characters. Returns nothing when there are no cards.
    static std::vector<int> DrawDancerClothes(LiveStartInfo::Cards cards);

    using LiveScreenBase::InitializeAsync;
    Task<> InitializeAsync(std::shared_ptr<LiveStartInfo> startInfo);
    // Does nothing. Other lives show the song's title here. In a tower, the tower's own cut-in still covers the screen
    // at this time, so PlayAsync() shows the title.
    Task<> OpenAsync() override { return {}; }

private:
    Task<> PlayAsync() override;
    Task<> SetUpAsync(std::shared_ptr<LiveStartInfo> startInfo);
};
