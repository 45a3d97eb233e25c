#pragma once

#include "engine/text/Label.h"

// A count on the corner of its parent node, hidden while it is 0.
class NumberBadge : public Component {
public:
    void SetUp(int number);

private:
    Wired<Label> _text{this, "_text"};
};
