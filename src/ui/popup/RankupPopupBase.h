#pragma once

#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "framework/appbase/QZVPopupContentBase.h"

// The base of popups that tell the player about a higher rank. Derived popups first fill their own parts, and then call
// ShowAsync().
class RankupPopupBase : public QZVPopupContentBase {
public:
    using QZVPopupContentBase::ShowAsync;

    // The task ends when the popup has been closed.
    Task<> ShowAsync(int beforeRank, int afterRank);

private:
    Task<> OpenAsync(int beforeRank, int afterRank);

    Wired<ClipPlayer> _rankupAnimation{this, "_rankupAnimation"};
    Wired<Label> _beforeRank{this, "_beforeRank"};
    Wired<Label> _afterRank{this, "_afterRank"}; // in the layout, its pivot is at its left edge
    Wired<ClipPlayer> _afterRankAnimation{this, "_afterRankAnimation"};
};
