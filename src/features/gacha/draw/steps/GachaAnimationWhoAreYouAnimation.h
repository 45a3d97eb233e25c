#pragma once

#include "engine/motion/TimelinePlayer.h"
#include "features/gacha/draw/steps/GachaAnimationSteps.h"

// Hints that one of the rarest cards is coming. The player cannot skip this step.
class GachaAnimationWhoAreYouAnimation : public Component,
                                         public IGachaCommonAnimation,
                                         public IHasPlayableDirector,
                                         public IHasPostEffect {
public:
    Task<> PlayAsync(CancelToken token) override;
    void PreparePlayable() override;
    Ref<GachaAnimationPostEffect> PostEffect() const override { return _postEffect; }

private:
    Wired<GachaAnimationPostEffect> _postEffect{this, "_postEffect"};
    Wired<TimelinePlayer> _playableDirector{this, "_playableDirector"};
    Wired<Node> _root{this, "_root"};
};
