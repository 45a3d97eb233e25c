#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count how much time has passed since something began. `noted` is the stored date of
// the beginning. The clock may have been wrong when this date was stored, or may be wrong now.
//
// If `now` is earlier than `noted`, one of them must be wrong, but nothing tells which. Then `doubted` stores the
// earliest such `now`, and time is counted from there. If the clock goes on for the time `trial` and is still earlier
// than `noted`, `noted` was wrong, and is replaced with `doubted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
