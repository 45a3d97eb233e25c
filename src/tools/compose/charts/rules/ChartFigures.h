#pragma once

#include "tools/compose/charts/rules/ChartLimits.h"

namespace Compose {

// One of the measurements that tell whether a chart is worth playing. A chart is not finished as long as one of them is
// outside its wanted range.
struct Figure {
    std::string Name;
    double Value = 0;
    Range Wanted;
    Words Places; // where in the song the value comes from; can be empty

    bool IsInRange() const { return Wanted.Contains(Value); }
    // Returns the figure as text, such as "longest rest, s: 5.2 at break 1:1 (should be 0 to 4)".
    std::string Text() const;
};

// Returns the figures by which a chart is judged. For the lesson's chart, these are only the number of strokes and most
// figures about skills and fever.
std::vector<Figure> FiguresOf(const SongCharts& charts, const Chart& chart);

} // namespace Compose
