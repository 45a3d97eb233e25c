#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// How well the player's movements follow the music. When a tune returns, they should return too, but not be the same in
// too many bars in a row.
struct Patterns {
    // Of the bars whose tune was there before, the percentage that has the same pattern as before, mirrored or not. A
    // pattern that is new in the last chorus counts too.
    double KeptPercent = 100;
    std::vector<double> ChangedBeats; // where the bars begin that do not count for KeptPercent
    // The most equal bars in a row, and the beat at which they begin.
    int LongestSameness = 0;
    double SamenessBeat = 0;
    // The percentage of bars in the last chorus whose pattern is nowhere before, mirrored or not.
    double NewInLastChorusPercent = 0;
};

// The tune of a section is the voice that it names first under `play`. A bar with only one note of this voice counts as
// having no tune.
Patterns PatternsOf(const Song& song, const Chart& chart);

} // namespace Compose
