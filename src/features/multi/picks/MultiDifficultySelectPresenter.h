#pragma once

#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"

// The choice of the difficulty in rooms that play only one song.
class MultiDifficultySelectPresenter : public MultiDifficultySelectPresenterBase {};
