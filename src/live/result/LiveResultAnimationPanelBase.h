#pragma once

#include "engine/motion/ClipPlayer.h"

// A panel of the results, which its layout keeps inactive until it slides in.
class LiveResultAnimationPanelBase : public Component {
public:
    static constexpr float TextAnimationDuration = 0.3f;

    Task<> ShowAsync(bool isPlayAnimation = true);

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
};
