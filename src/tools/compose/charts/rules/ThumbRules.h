#pragma once

#include "tools/compose/charts/rules/Breaches.h"

namespace Compose {

// Whether two thumbs can play a chart: each within its reach, in time for its next touch, and out of the other's way.
void CheckThumbs(const Chart& chart, Breaches& breaches);

} // namespace Compose
