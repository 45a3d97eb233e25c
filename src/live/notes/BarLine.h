#pragma once

#include "live/rules/NoteTimeManager.h"

// A line across the lanes that marks a bar of the song, or a skill. It moves down with the notes, and disappears when
// its time has passed.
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
