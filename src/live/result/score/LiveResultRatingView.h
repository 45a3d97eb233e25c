#pragma once

#include "engine/text/Label.h"
#include "live/result/LiveResultAnimationPanelBase.h"

struct LiveResultData;

// The song's rating and the player's total, with what this live has added to each.
class LiveResultRatingView : public LiveResultAnimationPanelBase {
public:
    Task<> AnimateAsync(const LiveResultData& data);
    // Shows the player's total rating, or with `isPrivate` a text that says it is not public. For screenshots that the
    // player shares.
    void ShowTotal(const LiveResultData& data, bool isPrivate);

private:
    Wired<Label> _musicCurrent{this, "_musicCurrent"};
    Wired<Label> _musicDiff{this, "_musicDiff"};
    Wired<Label> _totalCurrent{this, "_totalCurrent"};
    Wired<Label> _totalDiff{this, "_totalDiff"};
};
