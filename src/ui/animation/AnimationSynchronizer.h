#pragma once

#include "engine/motion/ClipPlayer.h"

// Sets the time of the default clip on its node to the scene's time in every frame. So all loops with this component
// are synchronized, even when they were created at different times.
class AnimationSynchronizer : public Component {
private:
    void OnStart() override { _animation = GetNode()->Get<ClipPlayer>(); }
    void Update() override;

    Ref<ClipPlayer> _animation;
};
