#pragma once

#include "engine/scene/Node.h"

// Places its children, which are the lines of a text in the background, below each other at equal distances. The middle
// of the text is at the node itself.
class BgTextLayout : public Component {
public:
    // The first child comes on top.
    void Layout();

private:
    Setting<float> _space{this, "space"};
};
