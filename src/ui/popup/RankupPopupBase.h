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
    // The pivot of this label is at its left edge in the layout. OpenAsync() moves the pivot to the middle.
    Wired<Label> _afterRank{this, "_afterRank"};
    Wired<ClipPlayer> _afterRankAnimation{this, "_afterRankAnimation"};
};
