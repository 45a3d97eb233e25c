#pragma once

#include "features/gacha/draw/steps/GachaAnimationSteps.h"
#include "features/gacha/draw/steps/GachaAnimationTapDetector.h"

// A step that plays a clip. When its node has a tap detector, a tap ends it.
class GachaAnimationCommonAnimation : public Component, public IGachaCommonAnimation {
public:
    Task<> PlayAsync(CancelToken token) override;

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
};
