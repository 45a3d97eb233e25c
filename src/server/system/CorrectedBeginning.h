#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count how much time has passed since something began. Usually, this is `noted`, the
// stored date of the beginning.
//
// If `noted` is later than `now`, the clock was wrong when the date was stored, or it is wrong now. Until this is
// clear, time is counted from the earliest such `now`, which is stored in `doubted`. If the clock goes on for the time
// `trial` and has still not reached `noted`, then `noted` was wrong, and is replaced with `doubted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
