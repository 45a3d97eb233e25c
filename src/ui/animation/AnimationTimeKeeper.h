#pragma once

#include "engine/motion/ClipPlayer.h"

// Lets the first clip of its node's player go on where it stood when the node was switched off.
class AnimationTimeKeeper : public Component {
private:
    void OnWake() override { _animation = GetNode()->Get<ClipPlayer>(); }
    void OnActive() override;
    // Late, for by then the clip has been advanced.
    void UpdateLate() override;

    ClipState* FirstState() const;

    Ref<ClipPlayer> _animation;
    float _time = 0;
};
