#pragma once

#include "engine/text/Label.h"

// A count on the corner of its parent, shown only above 0.
class NumberBadge : public Component {
public:
    void SetUp(int number);

private:
    Wired<Label> _text{this, "_text"};
};
