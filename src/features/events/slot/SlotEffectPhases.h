#pragma once

#include "engine/motion/ClipPlayer.h"
#include "features/events/slot/SlotRewardData.h"

// One act of the show that announces a result. What a prize does not have, the act leaves out.
class SlotEffectPhaseBase : public Component {
public:
    virtual Task<> PlayAsync(std::shared_ptr<SlotRewardData>) { return _animation->PlayToEnd(); }

protected:
    Wired<ClipPlayer> _animation{this, "_animation"};
};
