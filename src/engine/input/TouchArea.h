#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Makes its node's rectangle catch touches, without drawing anything. The base of all widgets.
class TouchArea : public Component {
public:
    // How far beyond the rectangle touches still count, in units. For elements that are drawn smaller than a fingertip.
    float Overhang() const { return _overhang; }

private:
    Setting<float> _overhang{this, "overhang", 0};
};

} // namespace Engine
