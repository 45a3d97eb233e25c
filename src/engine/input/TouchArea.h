#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Makes its node's rectangle catch touches, without drawing anything. Every widget is one.
class TouchArea : public Component {
public:
    // How far beyond the rectangle touches still count, for what is drawn smaller than a finger.
    float Overhang() const { return _overhang; }

private:
    Setting<float> _overhang{this, "overhang", 0};
};

} // namespace Engine
