#pragma once

#include "features/multi/picks/MultiDifficultySelectPresenterBase.h"

// For rooms that play one song.
class MultiDifficultySelectPresenter : public MultiDifficultySelectPresenterBase {};
