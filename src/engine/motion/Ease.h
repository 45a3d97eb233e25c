#pragma once

#include "core/Enum.h"

namespace Engine {

// How a motion speeds up and slows down. Data may refer to these values by number, so their order must not change.
enum class Ease {
    Unset, // none was chosen; acts as OutQuad
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
    Flash, // this and the next three go to the end, back to the start, and to the end again
    InFlash,
    OutFlash,
    InOutFlash,
};

const EnumTable& DescribeEnum(Ease);

// Returns how far a motion has come after this fraction of its time: 0 at the start, 1 at the end. In between, some
// eases go below 0 or above 1. The result is exactly 0 for a fraction of 0 or less, and exactly 1 for 1 or more.
float Eased(Ease ease, float fraction);

} // namespace Engine
