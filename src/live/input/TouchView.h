#pragma once

#include "engine/input/Touch.h"
#include "engine/math/Color.h"

namespace Engine {
class Sprite;
}

// Draws a touch with its phase and movement, as TouchInput reports them. This is a tool for adjusting the input, and is
// not shown in lives.
class TouchView : public Component {
public:
    void Set(const Touch& touch);

private:
    // Indexed by TouchPhase.
    Setting<std::vector<Color>> _colors{this, "colors"};
    Wired<Sprite> _pointer{this, "pointer"};
    Wired<Rect> _arrow{this, "arrow"};
};
