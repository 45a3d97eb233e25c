#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

// Celebrates a rank that has risen. Popups that derive from it fill their own parts first.
class RankupPopupBase : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // Done when the popup has been closed.
    Task<> ShowAsync(int beforeRank, int afterRank);

private:
    Task<> OpenAsync(int beforeRank, int afterRank);

    Wired<ClipPlayer> _rankupAnimation{this, "_rankupAnimation"};
    Wired<Label> _beforeRank{this, "_beforeRank"};
    Wired<Label> _afterRank{this, "_afterRank"}; // The layout hangs it by its left edge.
    Wired<ClipPlayer> _afterRankAnimation{this, "_afterRankAnimation"};
};
