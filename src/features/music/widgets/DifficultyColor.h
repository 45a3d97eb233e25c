#pragma once

#include "engine/math/Color.h"
#include "shared/logic/LiveTypes.h"

// The theme's colour for it; transparent for None.
Color DifficultyColor(ChartDifficulty difficulty);
