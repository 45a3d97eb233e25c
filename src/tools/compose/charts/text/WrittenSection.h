#pragma once

#include "tools/compose/charts/Chart.h"

namespace Compose {

// One section of one chart, as it is written in the file: a row of bars for each thumb.
class WrittenSection {
public:
    struct Bar {
        std::string Marks = ".";
        std::string Place;
        EffectSweep Sweep; // the effect of the paths that begin in this bar
    };

    WrittenSection(int barCount, int meter);

    // Copies the bars of another section. If that section is shorter, its bars are repeated.
    void StartFrom(const WrittenSection& other, bool isMirrored);
    void Read(std::string_view line, const std::string& place);

    const std::vector<Bar>& RowOf(Thumb thumb) const { return _rows[std::to_underlying(thumb)]; }
    // The changes of speed. Their beats are counted from the start of the section.
    const std::vector<SpeedChange>& Speeds() const { return _speeds; }

private:
    int BarCount() const { return std::ssize(_rows.front()); }
    // Reads the number of a bar, such as "3" or "@3", and returns its index, which counts from 0.
    int IndexOfBar(std::string_view word) const;
    std::vector<Bar>& RowNamed(std::string_view name);

    void ReadRow(const Words& words, std::string_view line, const std::string& place);
    void ReadEffect(const Words& words);
    void ReadSpeed(const Words& words, const std::string& place);
    void ReadRepeat(const Words& words);
    void CopyBar(const WrittenSection& source, int from, int to, bool isMirrored);

    int _meter;
    std::array<std::vector<Bar>, 2> _rows;
    std::vector<SpeedChange> _speeds;
};

} // namespace Compose
