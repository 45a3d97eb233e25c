#pragma once

#include "tools/compose/score/Words.h"

// Reads the rows of scores and charts. Their bars stand between strokes (|), and the marks of a bar share its time
// evenly.
namespace Compose {

// Appends the bars of a line. "%" repeats the bar before it.
void ReadBars(std::string_view line, Words& bars);

// Calls `take` for each mark of a bar, which begins at `beat`. The length of a mark is in beats. Marks in square
// brackets share the time of one mark.
void ForEachMark(std::string_view bar, double beat, int meter,
                 const std::function<void(std::string_view mark, double beat, double length)>& take);

// If the mark begins with this character, removes it and returns true.
bool TakePrefix(std::string_view& mark, char prefix);

} // namespace Compose
