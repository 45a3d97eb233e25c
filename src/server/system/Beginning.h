#pragma once

#include "core/Date.h"

namespace Server {

// From when on time is to be counted for something that began at the date `noted`, although the clock may have been
// wrong then, or may be now.
//
// An earlier date on the clock proves one of them wrong, but not which. So time is counted from that date, which
// `doubted` keeps, and `noted` is given up only when the clock has gone on for `trial` without reaching it.
Date BeginningAt(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
