#pragma once

#include "engine/canvas/Rect.h"
#include "engine/text/Label.h"

// How late or early the taps of a live were: a bar for each narrow range, and a percentage for each wide one.
class LiveResultTapTimingView : public Component {
public:
    static constexpr float AnimationDuration = 0.3f;

    // In seconds; a positive one was early. Without any in the range of the bars, nothing changes.
    Task<> AnimateAsync(std::vector<float> gaps);

private:
    Task<> GrowBarAsync(int index, float height);

    // The edges ascend, and are one more than the bars or labels. A gap on an edge counts below it.
    Wired<Rect[]> _lines{this, "_lines"};
    Setting<std::vector<float>> _lineSeparators{this, "_lineSeparators"};
    Wired<Label[]> _percentTexts{this, "_percentTexts"};
    Setting<std::vector<float>> _percentSeparators{this, "_percentSeparators"};
};
