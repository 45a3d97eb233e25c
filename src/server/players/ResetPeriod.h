#pragma once

#include "master/system/GameDay.h"

enum class DateSelectCategory;

namespace Server {

// Returns the period from the last reset of an offer's purchase limit until now. Only purchases in this period count
// towards the limit. `type` and `value` tell when the limit is reset, and `firstDay` is the first day of the sale. If
// the limit is never reset, the period contains all dates.
RunningPeriod PeriodOfLimit(DateSelectCategory type, int value, Date firstDay, Date now);

} // namespace Server
