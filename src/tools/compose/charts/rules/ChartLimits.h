#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// The player needs time to look, and the live ends with the sound: after the last note a full combo is shown for 2 s.
inline constexpr double FirstNoteSeconds = 3;
inline constexpr double LastNoteMarginSeconds = 2;
inline constexpr double ShortestHeldSeconds = 0.3;
inline constexpr double PeakWindowSeconds = 2;

struct Range {
    double Least = 0;
    double Most = std::numeric_limits<double>::infinity();

    bool Contains(double value) const { return value > Least - 1e-6 && value < Most + 1e-6; }
};

// What a difficulty may ask for. Times are seconds.
struct ChartLimits {
    static const ChartLimits& Of(ChartDifficulty difficulty);

    // How long a thumb needs from letting go in one lane to touching another.
    double SecondsToMove(int fromLane, int toLane) const;

    Range Level;
    Range StrokesASecond;
    Range ChordPercent;
    int MostInPeakWindow;
    double SmallestGap;
    double ThumbGap;
    int LongestRun;
    double RunGap; // strokes closer than this are a run
    double Pause;
    double LanesASecond;
};

} // namespace Compose
