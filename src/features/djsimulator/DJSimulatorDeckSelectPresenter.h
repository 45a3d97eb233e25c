#pragma once

#include "features/music/prepare/LiveDeckSelectPresenterBase.h"

class DJSimulatorSetlistView;
struct DJSimulatorSetlistMaster;

// Before a play of the DJ simulator: who dances, and what stamina is spent.
class DJSimulatorDeckSelectPresenter : public LiveDeckSelectPresenterBase {
public:
    using LiveDeckSelectPresenterBase::InitializeAsync;

    // Without a set list the player will pick the songs.
    void Initialize(const DJSimulatorSetlistMaster* setlist);

private:
    Task<> StartAsync() override;

    Wired<DJSimulatorSetlistView> _setlistView{this, "_setlistView"};
    // Stands in its place.
    Wired<Node> _freePlayHint{this, "_freePlayHint"};

    const DJSimulatorSetlistMaster* _setlist = nullptr;
};
