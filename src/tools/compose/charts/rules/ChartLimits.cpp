#include "tools/compose/charts/rules/ChartLimits.h"

namespace Compose {

const ChartLimits& ChartLimits::Of(ChartDifficulty difficulty)
{
    // clang-format off
    static constexpr ChartLimits limits[]{
        // The columns are the members of ChartLimits, in the same order.
        //
        // level   strokes/s   chords % peak  gap   thumb  run runGap pause  lanes/s
        {{3, 9},   {0.8, 1.7}, {2, 12},  6,   0.33, 0.33,  5,  0.45,  0.9,   4},
        {{9, 15},  {1.6, 2.8}, {4, 20},  10,  0.17, 0.24,  5,  0.25,  0.7,   5},
        {{14, 21}, {2.4, 4.2}, {8, 30},  15,  0.10, 0.18,  5,  0.16,  0.45,  7},
        {{19, 30}, {3.4, 7},   {12, 40}, 26,  0.08, 0.16,  33, 0.16,  0.33,  9},
    };
    // clang-format on
    return limits[std::to_underlying(difficulty) - 1];
}

double ChartLimits::SecondsToMove(int fromLane, int toLane) const
{
    constexpr double forEachFurtherLane = 0.04;
    constexpr double betweenKeysAndRecord = 0.08;
    const auto isRecord = [](int lane) { return lane == LeftRecord || lane == RightRecord; };
    return ThumbGap + forEachFurtherLane * std::max(std::abs(toLane - fromLane) - 1, 0)
           + (isRecord(fromLane) != isRecord(toLane) ? betweenKeysAndRecord : 0);
}

} // namespace Compose
