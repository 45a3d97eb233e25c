#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count how much time has passed since something began. Normally, this is `noted`. If
// `noted` lies in the future, either `noted` or the present clock is wrong. Time is then counted from the date on which
// this was found, which is stored in `doubted`. If `noted` still lies in the future when the time `trial` has passed
// since then, `noted` was wrong, and gets the value of `doubted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
