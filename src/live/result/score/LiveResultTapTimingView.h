#pragma once

#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"

// Shows how early or late the taps of a live were: a bar for each short range of time, and a percentage for each long
// one.
class LiveResultTapTimingView : public Component {
public:
    static constexpr float AnimationDuration = 0.3f;

    // `gaps` are in seconds, and positive for early taps. When no gap lies within the range of the bars, the view stays
    // as it is.
    Task<> AnimateAsync(std::vector<float> gaps);

private:
    Task<> GrowBarAsync(int index, float height);

    // The separators are the edges of the ranges, in ascending order, so there is one more of them than bars or labels.
    // A gap that lies exactly on an edge counts for the range below it.
    Wired<Rect[]> _lines{this, "_lines"};
    Setting<std::vector<float>> _lineSeparators{this, "_lineSeparators"};
    Wired<Label[]> _percentTexts{this, "_percentTexts"};
    Setting<std::vector<float>> _percentSeparators{this, "_percentSeparators"};
};
