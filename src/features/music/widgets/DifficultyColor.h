#pragma once

#include "engine/math/Color.h"
#include "shared/logic/LiveTypes.h"

// Returns the theme's colour for the difficulty. Transparent for None.
Color DifficultyColor(ChartDifficulty difficulty);
