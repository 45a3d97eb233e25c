#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// Before the first note, the player needs time to look. After the last note, the message about a full combo takes 2 s,
// and must be over when the sound and the live end.
inline constexpr double FirstNoteSeconds = 3;
inline constexpr double LastNoteMarginSeconds = 2;
inline constexpr double ShortestHeldSeconds = 0.3;
inline constexpr double PeakWindowSeconds = 2;

struct Range {
    double Least = 0;
    double Most = std::numeric_limits<double>::infinity();

    bool Contains(double value) const { return value > Least - 1e-6 && value < Most + 1e-6; }
};

// How much a chart of one difficulty may ask of the player. Times are in seconds.
struct ChartLimits {
    static const ChartLimits& Of(ChartDifficulty difficulty);

    // How long a thumb needs to move from one lane to another, from letting go to touching.
    double SecondsToMove(int fromLane, int toLane) const;

    Range Level;
    Range StrokesASecond;
    Range ChordPercent;
    int MostInPeakWindow;
    double SmallestGap;
    double ThumbGap;
    int LongestRun;
    double RunGap; // strokes that are closer together than this form a run
    double Pause;
    double LanesASecond;
};

} // namespace Compose
