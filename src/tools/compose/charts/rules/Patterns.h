#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// How well the player's movements follow the music. When a tune is repeated, the pattern of movements should be
// repeated as well. But there should not be too many bars in a row with the same pattern.
struct Patterns {
    // Of all bars whose tune has occurred before, the percentage with the same pattern as before, mirrored or not. In
    // the last chorus, bars with an entirely new pattern also count as the same.
    double KeptPercent = 100;
    std::vector<double> ChangedBeats; // the beats at which the bars begin that lower KeptPercent
    // The largest number of bars in a row with the same pattern, and the beat at which the first of them begins.
    int LongestSameness = 0;
    double SamenessBeat = 0;
    // The percentage of the bars in the last chorus whose pattern has not occurred before, mirrored or not.
    double NewInLastChorusPercent = 0;
};

// Compares the strokes of each bar with its tune. The tune is the first voice in the section's `play` line. Bars in
// which this voice has fewer than two notes count as bars without a tune.
Patterns PatternsOf(const Song& song, const Chart& chart);

} // namespace Compose
