#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

// A gauge that shows how much of a needed amount has been reached, with a number beside it.
class UsingNumberGauge : public Component {
public:
    float FillAmount() const;
    void SetFillAmount(float amount);

    // With `showProgress`, the number is "3/10". Otherwise it is the amount that is still missing, divided by
    // `divisor`.
    void SetData(int usingNum, int neededNum, bool showProgress, int divisor = 1);

private:
    Wired<Label> _number{this, "_number"};
    Wired<Rect> _gauageFill{this, "_gauageFill"}; // as long as the full gauge; the mask hides a part of it
    Wired<Rect> _gaugeFillMask{this, "_gaugeFillMask"};
};
