#pragma once

#include "engine/motion/ClipPlayer.h"

// A panel on a result page. Its layout keeps it inactive until ShowAsync() slides it in.
class LiveResultAnimationPanelBase : public Component {
public:
    static constexpr float TextAnimationDuration = 0.3f;

    Task<> ShowAsync(bool isPlayAnimation = true);

private:
    Wired<ClipPlayer> _animation{this, "_animation"};
};
