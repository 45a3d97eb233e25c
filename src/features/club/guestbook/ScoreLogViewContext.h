#pragma once

#include "core/Date.h"

// What the rows of a guest book know about it. Without one, a row is a preview.
struct ScoreLogViewContext {
    Date NewBorder;
    bool IsMySetlist = false;
};
