#pragma once

#include "engine/math/Vector3.h"

// The position or scale of a note on its way along a lane: `From` at the judgement line, `To` where notes come into
// view. The values in between follow a curve. With a linear change, distant notes would seem to move too slowly because
// of the perspective.
struct LerpVector3 {
    Vector3 From;
    Vector3 To;

    Vector3 Lerp(float rate) const;
    Vector3 LerpUnclamped(float rate) const;
};

// Reads "x y z, x y z": first `From`, then `To`.
void ParseSetting(std::string_view text, LerpVector3& value);
