#include "tools/compose/charts/text/WrittenSection.h"

#include "core/Strings.h"
#include "tools/compose/score/Bars.h"

namespace Compose {

WrittenSection::WrittenSection(int barCount, int meter) : _meter(meter)
{
    _rows.fill(std::vector<Bar>(barCount));
}

void WrittenSection::StartFrom(const WrittenSection& other, bool isMirrored)
{
    for (int bar = 0; bar < BarCount(); ++bar)
        CopyBar(other, bar % other.BarCount(), bar, isMirrored);
}

void WrittenSection::Read(std::string_view line, const std::string& place)
{
    const Words words = SplitWords(line);
    if (words.front() == "speed")
        ReadSpeed(words, place);
    else if (words.front().starts_with('@'))
        ReadRepeat(words);
    else if (words.front().contains('.'))
        ReadEffect(words);
    else
        ReadRow(words, line, place);
}

int WrittenSection::IndexOfBar(std::string_view word) const
{
    TakePrefix(word, '@');
    const int bar = ToWhole(word);
    if (bar < 1 || bar > BarCount())
        throw std::runtime_error(fmt::format("this section has no bar {}", bar));
    return bar - 1;
}

std::vector<WrittenSection::Bar>& WrittenSection::RowNamed(std::string_view name)
{
    if (name != "L" && name != "R")
        throw std::runtime_error(fmt::format("\"{}\" is not a thumb; write L or R", name));
    return _rows[name == "R"];
}

// Reads a row such as "L | 1.2. | % |", in which % repeats the bar before it. The whole row is repeated until the
// section is full. A row such as "L @3 | 1.2. |" replaces only bar 3.
void WrittenSection::ReadRow(const Words& words, std::string_view line, const std::string& place)
{
    std::vector<Bar>& row = RowNamed(words.front());
    Words bars;
    ReadBars(line, bars);

    const bool isOnce = words.size() > 1 && words[1].starts_with('@');
    const int first = isOnce ? IndexOfBar(words[1]) : 0;
    if (first + std::ssize(bars) > BarCount())
        throw std::runtime_error(fmt::format("this row goes beyond the section's {} bars", BarCount()));
    for (int index = 0; index < (isOnce ? std::ssize(bars) : BarCount()); ++index)
        row[first + index] = {bars[index % bars.size()], place};
}

// Reads an effect, such as "L.high @2 @6 0 > 1": on the left thumb's paths that begin in bars 2 and 6, the effect
// "high" rises from 0 to 1. Without "@", this applies to all paths of the thumb that the section has so far.
void WrittenSection::ReadEffect(const Words& words)
{
    using enum FaderEffect;
    static const std::map<std::string, FaderEffect> effects{
        {"low", Low}, {"high", High}, {"gate", Gate}, {"echo", Echo}, {"roll", Roll}};
    const Words target = Split(words.front(), '.');
    std::vector<Bar>& row = RowNamed(target[0]);
    if (!effects.contains(target[1]))
        throw std::runtime_error(fmt::format("\"{}\" is not an effect; use low, high, gate, echo or roll", target[1]));

    std::vector<int> bars;
    auto values = std::span(words).subspan(1);
    for (; !values.empty() && values.front().starts_with('@'); values = values.subspan(1))
        bars.push_back(IndexOfBar(values.front()));
    if (values.size() != 1 && (values.size() != 3 || values[1] != ">"))
        throw std::runtime_error("an effect needs one value, or two with > between them, such as 0 > 1");
    const EffectSweep sweep{effects.at(target[1]), ToNumber(values.front()), ToNumber(values.back())};
    if (std::min(sweep.First, sweep.Last) < 0 || std::max(sweep.First, sweep.Last) > 1)
        throw std::runtime_error("the value of an effect must be between 0 and 1");

    if (bars.empty())
        for (Bar& bar : row)
            bar.Sweep = sweep;
    for (const int bar : bars) {
        if (!row[bar].Marks.contains('^'))
            throw std::runtime_error(fmt::format("no path of {} begins in bar {}", target[0], bar + 1));
        row[bar].Sweep = sweep;
    }
}

// Reads a change of speed, such as "speed 4:1 0 3": the bar and the beat, the new speed, and the turntables that turn
// with it (0 none, 1 the left, 2 the right, 3 both).
void WrittenSection::ReadSpeed(const Words& words, const std::string& place)
{
    const Words when = words.size() == 4 ? Split(words[1], ':') : Words();
    if (when.size() != 2)
        throw std::runtime_error("a change of speed must be written as: speed BAR:BEAT SPEED RECORDS");
    _speeds.push_back(
        {IndexOfBar(when[0]) * _meter + ToNumber(when[1]) - 1.0, ToNumber(words[2]), ToWhole(words[3]), place});
}

// Reads a repeat, such as "@5 = 1-4 mirror": copies bars 1 to 4 to bars 5 to 8, for both thumbs. With "mirror", left
// and right are swapped in the copy.
void WrittenSection::ReadRepeat(const Words& words)
{
    const bool isMirrored = words.back() == "mirror";
    if (words.size() != 3u + isMirrored || words[1] != "=")
        throw std::runtime_error("a repeat must be written like \"@5 = 1-4\" or \"@5 = 1-4 mirror\"");
    const Words range = Split(words[2], '-');
    const int first = IndexOfBar(range.front());
    const int count = IndexOfBar(range.back()) - first + 1;
    const int target = IndexOfBar(words[0]);
    if (target + count > BarCount())
        throw std::runtime_error(fmt::format("this repeat goes beyond the section's {} bars", BarCount()));

    const WrittenSection before = *this;
    for (int index = 0; index < count; ++index)
        CopyBar(before, first + index, target + index, isMirrored);
}

void WrittenSection::CopyBar(const WrittenSection& source, int from, int to, bool isMirrored)
{
    for (const int side : {0, 1}) {
        Bar& bar = _rows[side][to] = source._rows[isMirrored ? 1 - side : side][from];
        for (char& mark : bar.Marks)
            if (isMirrored && mark >= '1' && mark <= '5')
                mark = static_cast<char>('1' + '5' - mark);
    }
}

} // namespace Compose
