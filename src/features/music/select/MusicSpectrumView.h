#pragma once

#include "engine/canvas/Rect.h"

#include <span>

// Shows the frequencies of everything that is playing as moving bars, with the low ones on the left.
class MusicSpectrumView : public Component {
public:
    // Sets each bar to the average of the frequency bands that it stands for. The further right a bar is, the more
    // bands it has.
    static void SplitBandsOnLogScale(std::span<const float> linearLevels, std::span<float> bars);

protected:
    void Update() override;

private:
    Wired<Rect[]> _lines{this, "_lines"};
    // The loudness at which a bar has its full height, as a logarithm to base 10. It rises to the loudest value so far.
    Setting<float> _maxValue{this, "_maxValue", 1};
    std::vector<float> _levels;
};
