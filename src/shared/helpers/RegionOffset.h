#pragma once

#include "core/Date.h"

// How far the clocks of the game's region are ahead of UTC.
inline constexpr TimeSpan RegionOffset = TimeSpan::FromHours(8);
