#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// How well the player's movements follow the music. When a tune is repeated, the movements should have the same pattern
// as before. But there should not be too many bars in a row with the same pattern.
struct Patterns {
    // The percentage of repeated bars that keep their pattern. When a tune is repeated, each bar should have the same
    // pattern as before, or its mirror image. In the last chorus, an entirely new pattern also counts as kept.
    double KeptPercent = 100;
    std::vector<double> ChangedBeats; // the start of each bar that lowers KeptPercent, in beats
    // The largest number of bars in a row with the same pattern, and the beat at which the first of them begins.
    int LongestSameness = 0;
    double SamenessBeat = 0;
    // The percentage of the bars in the last chorus that have a new pattern. The mirror image of an earlier pattern is
    // not new.
    double NewInLastChorusPercent = 0;
};

// Compares the strokes in each bar of the chart with the strokes in earlier bars. KeptPercent only counts bars whose
// music is repeated: the bar's tune has at least two notes, and an earlier bar has the same tune. The tune consists of
// the notes of the first voice in the section's `play` line.
Patterns PatternsOf(const Song& song, const Chart& chart);

} // namespace Compose
