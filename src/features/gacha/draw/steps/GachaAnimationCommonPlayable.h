#pragma once

#include "engine/motion/TimelinePlayer.h"
#include "features/gacha/draw/steps/GachaAnimationSteps.h"
#include "features/gacha/draw/steps/GachaAnimationTapDetector.h"

// A step of the animation that plays a timeline. If there is a GachaAnimationTapDetector on its node, a tap ends the
// step.
class GachaAnimationCommonPlayable : public Component, public IGachaCommonAnimation, public IHasPlayableDirector {
public:
    Task<> PlayAsync(CancelToken token) override;
    void PreparePlayable() override { Prepare(_director); }

    static void Prepare(const Ref<TimelinePlayer>& director)
    {
        director->Play();
        director->Pause();
    }

protected:
    Wired<TimelinePlayer> _director{this, "_director"};
};
