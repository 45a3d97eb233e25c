#pragma once

#include "engine/scene/Node.h"

// The battery in the status header. One cell is lit for each point of stamina. If the player has more points than
// there are cells, all cells are lit.
class VoltageGauge : public Component {
public:
    void SetValue(int staminaValue);

private:
    Wired<Node[]> _gaugeBits{this, "gaugeBits"};
};
