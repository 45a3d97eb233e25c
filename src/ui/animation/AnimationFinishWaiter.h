#pragma once

#include "engine/motion/ClipPlayer.h"

// Deactivates its node when an animation has ended. So an effect that plays only once disappears by itself.
class AnimationFinishWaiter : public Component {
private:
    void Update() override;

    // When the layout does not set it, this is the ClipPlayer of the component's own node.
    Wired<ClipPlayer> _animation{this, "animation", Optional};
};
