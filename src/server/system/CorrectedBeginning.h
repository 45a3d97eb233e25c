#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count how much time has passed since something began. Usually, this is `noted`, the
// stored date of the beginning.
//
// If `noted` lies in the future, the clock was wrong when `noted` was stored, or it is wrong now. Time is then counted
// from the earliest date at which this was noticed. This date is stored in `doubted`. If `noted` still lies in the
// future after the time `trial`, `noted` was wrong, and is replaced with `doubted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
