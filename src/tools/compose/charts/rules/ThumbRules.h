#pragma once

#include "tools/compose/charts/rules/Breaches.h"

namespace Compose {

// Checks whether two thumbs can play a chart. Each must stay within its reach, get to its next touch in time, and keep
// out of the other's way.
void CheckThumbs(const Chart& chart, Breaches& breaches);

} // namespace Compose
