#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count how much time has passed since something began: `noted`, unless this date lies
// in the future. In that case, either `noted` or the present clock is wrong, and time is counted from `doubted`, the
// date on which this was found. If `noted` still lies in the future after the time `trial`, it was wrong, and is
// replaced with `doubted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
