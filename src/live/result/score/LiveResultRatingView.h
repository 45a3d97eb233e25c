#pragma once

#include "engine/text/Label.h"
#include "live/result/LiveResultAnimationPanelBase.h"

struct LiveResultData;

// The rating of the song, the player's total rating, and how much this live has added to each.
class LiveResultRatingView : public LiveResultAnimationPanelBase {
public:
    Task<> AnimateAsync(const LiveResultData& data);
    // Shows the player's total rating. With `isPrivate`, a text says instead that the rating is not public, for example
    // in a screenshot that the player shares.
    void ShowTotal(const LiveResultData& data, bool isPrivate);

private:
    Wired<Label> _musicCurrent{this, "_musicCurrent"};
    Wired<Label> _musicDiff{this, "_musicDiff"};
    Wired<Label> _totalCurrent{this, "_totalCurrent"};
    Wired<Label> _totalDiff{this, "_totalDiff"};
};
