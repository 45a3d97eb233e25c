#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// How hard a chart is. Each stroke has a weight: 1 for a plain tap, 0.5 for the second tap of a chord, and more for
// strokes that are harder to play.
struct Effort {
    static constexpr double PeakSeconds = 8;

    double Seconds = 0;    // from the first stroke to the last, but at least PeakSeconds
    double MeanWeight = 0; // the weights of all strokes, added up and divided by Seconds
    double PeakWeight = 0; // like MeanWeight, but for the busiest PeakSeconds of the chart
    double PeakStart = 0;

    double Level() const { return std::max(14 * std::sqrt((MeanWeight + PeakWeight) / 2) - 11, 1.0); }
};

Effort EffortOf(const Chart& chart);

// Returns the five values of the radar graph in the song's details, each from 0 to 1: the notes per second, the effort
// of the busiest moment, the use of the turntables, the use of the fader, and the number of difficult strokes.
// Difficult strokes are simultaneous, off the grid of eighth notes, or played while the other thumb holds something.
std::array<float, 5> TrendsOf(const Chart& chart);

} // namespace Compose
