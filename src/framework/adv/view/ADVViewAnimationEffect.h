#pragma once

#include "engine/scene/Node.h"

namespace Orvel::ADV {

// Shows animated effects over the stage. An effect stays there until Hide(), even when its animation has ended.
class ADVViewAnimationEffect : public Component {
public:
    // `effectName` is the name of a layout whose root has a ClipPlayer. The task ends when the animation has ended. It
    // does not wait for an animation that loops, or while the player skips. When the layout is missing, that is logged
    // and all effects are removed.
    Task<> ShowAsync(std::string effectName);
    void Hide();

private:
    std::vector<Ref<Node>> _effects;
    int _hideCount = 0;
};

} // namespace Orvel::ADV
