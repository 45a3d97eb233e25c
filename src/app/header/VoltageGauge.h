#pragma once

#include "engine/scene/Node.h"

// The battery in the status header. The number of lit cells is the player's stamina.
class VoltageGauge : public Component {
public:
    void SetValue(int staminaValue);

private:
    Wired<Node[]> _gaugeBits{this, "gaugeBits"};
};
