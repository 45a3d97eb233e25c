#pragma once

#include "master/system/GameDay.h"

enum class DateSelectCategory;

namespace Server {

// In which purchases count towards the limit of an offer that is sold from `firstDay` on. Without resets, all do.
RunningPeriod PeriodOfLimit(DateSelectCategory type, int value, Date firstDay, Date now);

} // namespace Server
