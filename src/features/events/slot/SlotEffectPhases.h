#pragma once

#include "engine/motion/ClipPlayer.h"
#include "features/events/slot/SlotRewardData.h"

// One part of the animation that is played while reels still spin. If the prize lacks what a part needs, such as a
// stamp, that part is skipped.
class SlotEffectPhaseBase : public Component {
public:
    virtual Task<> PlayAsync(std::shared_ptr<SlotRewardData>) { return _animation->PlayToEnd(); }

protected:
    Wired<ClipPlayer> _animation{this, "_animation"};
};
