#pragma once

#include "engine/motion/ClipPlayer.h"

// Ties its node's default clip to the scene's time, so that all such loops are in step whenever they were made.
class AnimationSynchronizer : public Component {
private:
    void OnStart() override { _animation = GetNode()->Get<ClipPlayer>(); }
    void Update() override;

    Ref<ClipPlayer> _animation;
};
