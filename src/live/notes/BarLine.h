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
    // How much thicker the line is drawn for each unit of distance, as a share of its thickness. Otherwise it could not
    // be seen far away.
    Setting<float> _growth{this, "_growth"};
    Ref<SoflanTimeContainer> _clock;
};
