#pragma once

#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"

// Shows how early or late the taps of a live were, as a bar chart. Percentages below it sum up several bars each.
class LiveResultTapTimingView : public Component {
public:
    static constexpr float AnimationDuration = 0.3f;

    // `gaps` are in seconds, and positive for early taps. The view does not change when all gaps are outside the range
    // of the bar chart.
    Task<> AnimateAsync(std::vector<float> gaps);

private:
    Task<> GrowBarAsync(int index, float height);

    // The separators are the limits of the bars and of the percentages, in seconds and in ascending order. They include
    // both ends, so there is one more separator than there are bars or percentages. A gap that is equal to a separator
    // counts for the bar or percentage before it.
    Wired<Rect[]> _lines{this, "_lines"};
    Setting<std::vector<float>> _lineSeparators{this, "_lineSeparators"};
    Wired<Label[]> _percentTexts{this, "_percentTexts"};
    Setting<std::vector<float>> _percentSeparators{this, "_percentSeparators"};
};
