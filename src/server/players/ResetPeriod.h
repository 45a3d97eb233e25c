#pragma once

#include "core/Date.h"

enum class DateSelectCategory;

namespace Server {

// When the limit of an offer was last reset. It is sold from `firstDay` on; without resets its time has no beginning.
Date LastReset(DateSelectCategory type, int value, Date firstDay, Date now);

} // namespace Server
