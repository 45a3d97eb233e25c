#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count how much time has passed since something began. `noted` is when it began, as the
// clock showed it then. The clock may have been wrong at that time, or may be wrong now.
//
// When `now` is earlier than `noted`, one of them must be wrong, but nothing tells which. Time is then counted from
// this earlier date, which is kept in `doubted`. It replaces `noted` only after the clock has gone on for `trial`
// without reaching `noted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
