#pragma once

#include "engine/motion/ClipPlayer.h"

// Switches its node off when an animation has ended, so that a one-shot effect puts itself away.
class AnimationFinishWaiter : public Component {
private:
    void Update() override;

    // By default that of its own node.
    Wired<ClipPlayer> _animation{this, "animation", Optional};
};
