#pragma once

#include "engine/scene/Node.h"

// Stacks its children, the lines of a text in the background, evenly around its own middle.
class BgTextLayout : public Component {
public:
    // The first child comes on top.
    void Layout();

private:
    Setting<float> _space{this, "space"};
};
