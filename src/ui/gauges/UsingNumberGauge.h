#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

// A gauge that shows how much of a required amount the player has, with a number beside it.
class UsingNumberGauge : public Component {
public:
    float FillAmount() const;
    void SetFillAmount(float amount);

    // With `showProgress`, the number has the form "3/10". Otherwise it is the missing amount, divided by `divisor`.
    void SetData(int usingNum, int neededNum, bool showProgress, int divisor = 1);

private:
    Wired<Label> _number{this, "_number"};
    // This rectangle always has the length of the full gauge. `_gaugeFillMask` shows only a part of it.
    Wired<Rect> _gauageFill{this, "_gauageFill"};
    Wired<Rect> _gaugeFillMask{this, "_gaugeFillMask"};
};
