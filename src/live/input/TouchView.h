#pragma once

#include "engine/input/Touch.h"
#include "engine/math/Color.h"

namespace Engine {
class Sprite;
}

// Draws a finger as the live sees it. This helps to adjust the input; the live itself does not show it.
class TouchView : public Component {
public:
    // The touch must come from TouchInput.
    void Set(const Touch& touch);

private:
    // Indexed by TouchPhase.
    Setting<std::vector<Color>> _colors{this, "colors"};
    Wired<Sprite> _pointer{this, "pointer"};
    Wired<Rect> _arrow{this, "arrow"};
};
