#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class ClipPlayer;
}

// What lies behind a quest map's blocks. It goes along with them: block p shows frame p of its one clip.
class QuestMapBackgroundObject : public Component {
public:
    // Positions between two blocks lie between their frames.
    void SetBlock(float blockPosition);

protected:
    void OnStart() override { SetBlock(0); }

private:
    Wired<ClipPlayer> _backgroundAnimation{this, "_backgroundAnimation"};
    Setting<int> _animationFrameRate{this, "_animationFrameRate", 30};
};
