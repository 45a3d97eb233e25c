#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class ClipPlayer;
}

// The background behind the blocks of a quest map. It moves along when the player scrolls: while block p is in the
// middle of the view, frame p of the background's only clip is shown.
class QuestMapBackgroundObject : public Component {
public:
    // 0 is the first block. A position between two blocks shows the state between their frames.
    void SetBlock(float blockPosition);

protected:
    void OnStart() override { SetBlock(0); }

private:
    Wired<ClipPlayer> _backgroundAnimation{this, "_backgroundAnimation"};
    Setting<int> _animationFrameRate{this, "_animationFrameRate", 30};
};
