#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// Whether what returns in the music returns in the hands, without becoming a treadmill.
struct Patterns {
    // Of the bars whose tune was there before: those that are played as it was then, or mirrored.
    double KeptPercent = 100;
    std::vector<double> ChangedBeats; // where the others begin
    // Equal bars in a row.
    int LongestSameness = 0;
    double SamenessBeat = 0;
    // Of the last chorus's bars: those that nothing before them was like, mirrored or not.
    double NewInLastChorusPercent = 0;
};

// The tune is the voice that its section names first under `play`; one note in a bar is none yet.
Patterns PatternsOf(const Song& song, const Chart& chart);

} // namespace Compose
