#pragma once

#include "engine/input/Touch.h"
#include "engine/math/Color.h"

namespace Engine {
class Sprite;
}

// Marks a finger in the world as the live sees it, for whoever tunes the input. A live itself shows none.
class TouchView : public Component {
public:
    // Takes one of TouchInput's.
    void Set(const Touch& touch);

private:
    // By TouchPhase.
    Setting<std::vector<Color>> _colors{this, "colors"};
    Wired<Sprite> _pointer{this, "pointer"};
    Wired<Rect> _arrow{this, "arrow"};
};
