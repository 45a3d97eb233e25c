#pragma once

#include "engine/math/Vector3.h"

// The position or scale of a note on its way along a lane. Notes come into view at `To`, and move to `From`, which is
// at the judgement line. The values in between follow a curve, so that notes are faster while they are distant.
// Otherwise the perspective would make them seem too slow.
struct LerpVector3 {
    Vector3 From;
    Vector3 To;

    Vector3 Lerp(float rate) const;
    Vector3 LerpUnclamped(float rate) const;
};

// Reads "x y z, x y z": first `From`, then `To`.
void ParseSetting(std::string_view text, LerpVector3& value);
