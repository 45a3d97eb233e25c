#pragma once

#include "features/music/prepare/LiveDeckSelectPresenterBase.h"

class DJSimulatorSetlistView;
struct DJSimulatorSetlistMaster;

// The screen before a play of the DJ simulator. The player chooses the deck that will dance, and how much stamina to
// spend.
class DJSimulatorDeckSelectPresenter : public LiveDeckSelectPresenterBase {
public:
    using LiveDeckSelectPresenterBase::InitializeAsync;

    // Without a set list, the player picks the songs during the play.
    void Initialize(const DJSimulatorSetlistMaster* setlist);

private:
    Task<> StartAsync() override;

    Wired<DJSimulatorSetlistView> _setlistView{this, "_setlistView"};
    // Shown in place of `_setlistView` when the play has no set list.
    Wired<Node> _freePlayHint{this, "_freePlayHint"};

    const DJSimulatorSetlistMaster* _setlist = nullptr;
};
