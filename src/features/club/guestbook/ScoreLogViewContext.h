#pragma once

#include "core/Date.h"

// What the cells of a guest book need to know about the book. A cell without this context is a preview of an entry that
// the player is writing.
struct ScoreLogViewContext {
    Date NewBorder;
    bool IsMySetlist = false;
};
