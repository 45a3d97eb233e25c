#pragma once

#include "live/rules/NoteTimeManager.h"

// A line across the lanes, for a bar or a skill. It comes down with the notes and goes when its time has passed.
class BarLine : public Component, public SoflanTimeContainer {
public:
    void Initialize(Ref<SoflanTimeContainer> clock) { _clock = clock; }

protected:
    void UpdateLate() override;

private:
    Wired<Node> _look{this, "_look"};
    // By which share it thickens for each unit up the lane, so that it does not vanish far away.
    Setting<float> _growth{this, "_growth"};
    Ref<SoflanTimeContainer> _clock;
};
