#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// How hard a chart is. Its strokes are weighed by what makes them harder than a plain tap.
struct Effort {
    static constexpr double PeakSeconds = 8;

    double Seconds = 0;    // from the first stroke to the last
    double MeanWeight = 0; // a second
    double PeakWeight = 0; // a second, in the busiest `PeakSeconds`
    double PeakStart = 0;

    double Level() const { return std::max(14 * std::sqrt((MeanWeight + PeakWeight) / 2) - 11, 1.0); }
};

Effort EffortOf(const Chart& chart);

// The five axes of the radar in the song's details, each from 0 to 1: how many notes, the busiest place, the records,
// the fader, and what the thumbs do at once or off the beat.
std::array<float, 5> TrendsOf(const Chart& chart);

} // namespace Compose
