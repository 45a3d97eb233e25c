#pragma once

#include "engine/graphics/Image.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/text/Label.h"
#include "ui/gauges/ExpDiffModel.h"

// Shows experience as a ring, and the level before and after a training.
class UpgradingLevelView : public Component {
public:
    void SetData(const ExpDiffModel& model);
    void ShowRingOf(const ExpGaugeModel& gauge) { SetRing(gauge.Level.Value, gauge.Progress); }
    // Fills the ring from the old experience to the new. When more than five levels were gained, only the last five are
    // played.
    Task<> PlayGaugeAnimationAsync(ExpDiffModel model, float duration);

private:
    void SetRing(int level, float fill);

    Wired<Label> _beforeLevelText{this, "_beforeLevelText"};
    Wired<Label> _afterLevelText{this, "_afterLevelText"};
    Wired<Label> _afterLevelGaugeText{this, "_afterLevelGaugeText"};
    Wired<Label> _earningExpText{this, "_earningExpText"};
    Wired<Label> _remainingExpToNextLevelText{this, "_remainingExpToNextLevelText"};
    Wired<Image> _expBar{this, "_expBar"};
    Wired<Rect> _expLight{this, "_expLight"};
    Wired<ClipPlayer> _levelUpAnimation{this, "_levelUpAnimation"};
    Wired<ClipPlayer> _loopAnimation{this, "_loopAnimation"};
};
