#pragma once

#include "core/Date.h"

// When the game's day that includes this time began: at the hour GameLogicHours, which may be of the date before.
Date StartOfGameDay(Date time);
