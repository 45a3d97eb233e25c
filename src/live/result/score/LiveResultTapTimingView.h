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

    // `_lines` are the bars. Each bar counts the taps between two neighbouring values of `_lineSeparators`, so there is
    // one more separator than there are bars. A tap exactly on a separator counts for the bar that ends there.
    // `_percentSeparators` and `_percentTexts` work in the same way. All separators are in seconds, in ascending order.
    Wired<Rect[]> _lines{this, "_lines"};
    Setting<std::vector<float>> _lineSeparators{this, "_lineSeparators"};
    Wired<Label[]> _percentTexts{this, "_percentTexts"};
    Setting<std::vector<float>> _percentSeparators{this, "_percentSeparators"};
};
