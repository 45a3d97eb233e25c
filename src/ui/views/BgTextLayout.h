#pragma once

#include "engine/scene/Node.h"

// Arranges its children below each other at equal distances. The children are the lines of a text in the background.
// The middle of the text is at the node's own position.
class BgTextLayout : public Component {
public:
    // The first child is at the top.
    void Layout();

private:
    Setting<float> _space{this, "space"};
};
