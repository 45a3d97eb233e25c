#pragma once

#include "engine/scene/Node.h"

// The cells of the battery: one is lit for each point of stamina.
class VoltageGauge : public Component {
public:
    void SetValue(int staminaValue);

private:
    Wired<Node[]> _gaugeBits{this, "gaugeBits"};
};
