#pragma once

#include "core/Date.h"

namespace Server {

// Returns the date from which to count the time since something began, even if a clock was wrong. Normally, this is
// `noted`. While `noted` lies in the future, it is `doubted`, the date on which this was first seen. If `noted` still
// lies in the future when the time `trial` has passed since `doubted`, `noted` was wrong, and gets the value of
// `doubted`.
Date CorrectedBeginning(Date now, TimeSpan trial, Date& noted, Date& doubted);

} // namespace Server
