#pragma once

#include "engine/math/Vector3.h"

// A place or a size along a lane: From at the judgement line, To where notes come into view. The way between them is
// eased, so that notes keep some pace when perspective would slow them down.
struct LerpVector3 {
    Vector3 From;
    Vector3 To;

    Vector3 Lerp(float rate) const;
    Vector3 LerpUnclamped(float rate) const;
};

// "x y z, x y z"
void ParseSetting(std::string_view text, LerpVector3& value);
