#pragma once

#include "engine/scene/Node.h"

namespace Orvel::ADV {

// Holds animated effects over the stage. Each stays until Hide, also when it has played.
class ADVViewAnimationEffect : public Component {
public:
    // An effect is a layout whose root has a clip player. Waits for its clip, unless that loops or the story is
    // skipped. A missing one is logged and hides the view.
    Task<> ShowAsync(std::string effectName);
    void Hide();

private:
    std::vector<Ref<Node>> _effects;
    int _hideCount = 0;
};

} // namespace Orvel::ADV
