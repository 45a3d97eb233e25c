#pragma once

#include "tools/compose/charts/rules/ChartLimits.h"

namespace Compose {

// One measure of whether a chart is worth playing. A chart is unfinished while one is out of its range.
struct Figure {
    std::string Name;
    double Value = 0;
    Range Wanted;
    Words Places; // in the song, if it comes from some

    bool IsInRange() const { return Wanted.Contains(Value); }
    // "rest, s: 5.2 at break 1:1 (0 to 4)"
    std::string Text() const;
};

// The lesson has only those of its skills and its fever.
std::vector<Figure> FiguresOf(const SongCharts& charts, const Chart& chart);

} // namespace Compose
