#pragma once

#include "tools/compose/charts/rules/Breaches.h"

namespace Compose {

// Checks whether two thumbs can play a chart. Each thumb must stay within its reach, get to its next touch in time, and
// must not get in the way of the other thumb.
void CheckThumbs(const Chart& chart, Breaches& breaches);

} // namespace Compose
