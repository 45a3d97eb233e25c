#pragma once

#include "engine/scene/Node.h"

// The battery in the status header. One of its cells is lit for each point of stamina.
class VoltageGauge : public Component {
public:
    void SetValue(int staminaValue);

private:
    Wired<Node[]> _gaugeBits{this, "gaugeBits"};
};
