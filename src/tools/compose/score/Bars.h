#pragma once

#include "tools/compose/score/Words.h"

// Reads the rows of scores and charts. A row consists of bars between "|" signs. The marks in a bar, such as
// notes and rests, share its time evenly.
namespace Compose {

// Appends the bars of a line. "%" stands for a copy of the previous bar.
void ReadBars(std::string_view line, Words& bars);

// Calls `take` for each mark of a bar, with the beat at which the mark begins and its length in beats. The bar itself
// begins at `beat`. Marks in square brackets together take the time of one mark.
void ForEachMark(std::string_view bar, double beat, int meter,
                 const std::function<void(std::string_view mark, double beat, double length)>& take);

// If the mark begins with this character, removes it and returns true.
bool TakePrefix(std::string_view& mark, char prefix);

} // namespace Compose
