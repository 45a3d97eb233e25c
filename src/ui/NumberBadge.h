#pragma once

#include "engine/text/Label.h"

// A number on the corner of its parent node. Hidden while the number is 0.
class NumberBadge : public Component {
public:
    void SetUp(int number);

private:
    Wired<Label> _text{this, "_text"};
};
