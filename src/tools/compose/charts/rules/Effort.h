#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// How hard a chart is. A plain tap has the weight 1. Strokes that are harder to play weigh more.
struct Effort {
    static constexpr double PeakSeconds = 8;

    double Seconds = 0;    // from the first stroke to the last
    double MeanWeight = 0; // weight of all strokes together, for each second of the chart
    double PeakWeight = 0; // the same for the busiest `PeakSeconds`
    double PeakStart = 0;

    double Level() const { return std::max(14 * std::sqrt((MeanWeight + PeakWeight) / 2) - 11, 1.0); }
};

Effort EffortOf(const Chart& chart);

// Returns the five values of the radar in the song's details, each from 0 to 1: how many notes there are, how busy the
// busiest place is, the turntables, the fader, and what the thumbs do at the same time or off the beat.
std::array<float, 5> TrendsOf(const Chart& chart);

} // namespace Compose
