#pragma once

#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"

// A bar chart that shows how early or late the taps of a live were. The percentages below the chart are the shares of
// slow, accurate and fast taps.
class LiveResultTapTimingView : public Component {
public:
    static constexpr float AnimationDuration = 0.3f;

    // `gaps` contains by how many seconds each tap was early. The values of late taps are negative. The view does not
    // change when all gaps are outside the range of the bar chart.
    Task<> AnimateAsync(std::vector<float> gaps);

private:
    Task<> GrowBarAsync(int index, float height);

    // `_lines` are the bars. The separators are the limits between the bars, and between the percentages, in seconds
    // and in ascending order. They include both ends, so there is one more separator than there are bars or
    // percentages. A tap that is off by exactly the value of a separator counts for the bar or percentage that ends
    // there.
    Wired<Rect[]> _lines{this, "_lines"};
    Setting<std::vector<float>> _lineSeparators{this, "_lineSeparators"};
    Wired<Label[]> _percentTexts{this, "_percentTexts"};
    Setting<std::vector<float>> _percentSeparators{this, "_percentSeparators"};
};
