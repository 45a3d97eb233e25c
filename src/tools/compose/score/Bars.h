#pragma once

#include "tools/compose/score/Words.h"

// How rows are written, in scores and in charts: bars between strokes, which their marks share evenly.
namespace Compose {

// Appends what stands between the strokes of a line. "%" repeats the bar before it.
void ReadBars(std::string_view line, Words& bars);

// Hands over each mark of a bar that begins at `beat`, with the beats that it has. Brackets share one place.
void ForEachMark(std::string_view bar, double beat, int meter,
                 const std::function<void(std::string_view mark, double beat, double length)>& take);

// Whether the mark began with this character, which it then has lost.
bool TakePrefix(std::string_view& mark, char prefix);

} // namespace Compose
