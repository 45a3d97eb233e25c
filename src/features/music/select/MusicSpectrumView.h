#pragma once

#include "engine/canvas/Rect.h"

#include <span>

// Bars that move with all that is heard, from the low notes on the left to the high ones.
class MusicSpectrumView : public Component {
public:
    // Each bar becomes the mean of its bands; to the right, a bar has ever more of them.
    static void SplitBandsOnLogScale(std::span<const float> linearLevels, std::span<float> bars);

protected:
    void Update() override;

private:
    Wired<Rect[]> _lines{this, "_lines"};
    // The logarithm of the level at which a bar is full. It rises to the loudest that has been heard.
    Setting<float> _maxValue{this, "_maxValue", 1};
    std::vector<float> _levels;
};
