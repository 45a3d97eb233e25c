#pragma once

#include "engine/scene/Node.h"

namespace Orvel::ADV {

// Shows animated effects over the stage. An effect stays there until Hide(), even when its animation has ended.
class ADVViewAnimationEffect : public Component {
public:
    // `effectName` is the name of a layout whose root has a ClipPlayer. The task ends when the animation has ended. If
    // the animation loops, or if the player skips, the task ends at once. When the layout is missing, an error is
    // logged and all effects are removed.
    Task<> ShowAsync(std::string effectName);
    void Hide();

private:
    std::vector<Ref<Node>> _effects;
    int _hideCount = 0;
};

} // namespace Orvel::ADV
