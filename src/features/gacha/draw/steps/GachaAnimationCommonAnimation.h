#pragma once

#include "features/gacha/draw/steps/GachaAnimationSteps.h"
#include "features/gacha/draw/steps/GachaAnimationTapDetector.h"

// A step of the animation that plays a clip. If there is a GachaAnimationTapDetector on its node, a tap ends the step.
class GachaAnimationCommonAnimation : public Component, public IGachaCommonAnimation {
public:
    Task<> PlayAsync(CancelToken token) override;

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
};
