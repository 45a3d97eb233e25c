#pragma once

#include "engine/motion/Ease.h"

namespace Orvel::List {

// Where an item is placed in the viewport when the list scrolls to it.
enum class ScrollSnapMode {
    ClosestContentsRect, // scrolls just far enough to show the whole item, or not at all if it is visible already
    TopLeft,
    Center,
    StoredPosition, // ignores the item, and scrolls to the position that SetContentPosition() has stored
};

struct ScrollSnapOptions {
    ScrollSnapMode Mode = ScrollSnapMode::ClosestContentsRect;
    float SnapDuration = 0; // seconds
    float DelayTime = 0;
    Ease EaseType = Ease::Unset;

    ScrollSnapOptions Clone() const { return *this; }
};

} // namespace Orvel::List

using Orvel::List::ScrollSnapMode;
using Orvel::List::ScrollSnapOptions;
