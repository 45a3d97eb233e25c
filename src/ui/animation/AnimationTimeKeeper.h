#pragma once

#include "engine/motion/ClipPlayer.h"

// Remembers how far the first clip on its node has played. When the node is deactivated and activated again, the clip
// continues from there.
class AnimationTimeKeeper : public Component {
private:
    void OnWake() override { _animation = GetNode()->Get<ClipPlayer>(); }
    void OnActive() override;
    // Reads the clip's time in UpdateLate, because the clips advance after Update.
    void UpdateLate() override;

    ClipState* FirstState() const;

    Ref<ClipPlayer> _animation;
    float _time = 0;
};
