#pragma once

#include "master/system/GameDay.h"

enum class DateSelectCategory;

namespace Server {

// Returns the period in which purchases count towards the present limit of an offer. `type` and `value` tell when the
// limit is reset, and `firstDay` when the sale has begun. Without resets, all purchases count.
RunningPeriod PeriodOfLimit(DateSelectCategory type, int value, Date firstDay, Date now);

} // namespace Server
