#pragma once

#include "engine/motion/Ease.h"

namespace Orvel::List {

// Where a scroll to an item puts it.
enum class ScrollSnapMode {
    ClosestContentsRect, // just whole in view; no scroll when it is already
    TopLeft,
    Center,
    StoredPosition, // not the item, but the place that SetContentPosition has remembered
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
