#pragma once

#include "core/Enum.h"

namespace Engine {

// How a motion speeds up and slows down. Data may name them by number.
enum class Ease {
    Unset, // OutQuad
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
    Flash, // there, back and there again, as the next three
    InFlash,
    OutFlash,
    InOutFlash,
};

const EnumTable& DescribeEnum(Ease);

// How far a motion has come after that fraction of its time: exactly 0 and 1 at and beyond the ends.
float Eased(Ease ease, float fraction);

} // namespace Engine
