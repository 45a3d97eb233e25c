#pragma once

#include "engine/motion/ClipPlayer.h"

// Deactivates its node when an animation has ended, so that an effect that plays only once hides itself.
class AnimationFinishWaiter : public Component {
private:
    void Update() override;

    // When the layout does not set it, this is the ClipPlayer of the component's own node.
    Wired<ClipPlayer> _animation{this, "animation", Optional};
};
