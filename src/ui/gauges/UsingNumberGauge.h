#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Label;
}

// A gauge of how much has been put in of what is needed, with a number beside it.
class UsingNumberGauge : public Component {
public:
    float FillAmount() const;
    void SetFillAmount(float amount);

    // The number is "3/10" with `showProgress`; else what is left, in units of `divisor`.
    void SetData(int usingNum, int neededNum, bool showProgress, int divisor = 1);

private:
    Wired<Label> _number{this, "_number"};
    Wired<Rect> _gauageFill{this, "_gauageFill"}; // The whole length.
    Wired<Rect> _gaugeFillMask{this, "_gaugeFillMask"};
};
