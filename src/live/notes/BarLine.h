#pragma once

#include "live/rules/NoteTimeManager.h"

// A line across the lanes that marks the start of a bar, or the moment at which a skill fires. It moves down with the
// notes, and disappears at the judgement line.
class BarLine : public Component, public SoflanTimeContainer {
public:
    void Initialize(Ref<SoflanTimeContainer> clock) { _clock = clock; }

protected:
    void UpdateLate() override;

private:
    Wired<Node> _look{this, "_look"};
    // Distant lines are drawn thicker, because they could not be seen otherwise. For each unit of distance, the
    // thickness grows by this share.
    Setting<float> _growth{this, "_growth"};
    Ref<SoflanTimeContainer> _clock;
};
