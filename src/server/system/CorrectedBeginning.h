#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count how much time has passed since something began. Usually, this is `noted`, the
// stored date of the beginning.
//
// If `noted` lies in the future, the clock was wrong when `noted` was stored, or it is wrong now. The first call that
// finds this stores its own date in `doubted`, and time is then counted from that date. If `noted` still lies in the
// future when the time `trial` has passed since `doubted`, `noted` was wrong, and is replaced with `doubted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
