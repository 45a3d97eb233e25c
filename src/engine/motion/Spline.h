#pragma once

#include "engine/math/Vector3.h"

#include <vector>

namespace Engine {

// A smooth curve through the given points. When the argument of At() grows evenly, its result moves along the curve at
// an even speed, even if the given points are not evenly spaced.
class Spline {
public:
    // A closed curve leads from the last point back to the first one.
    Spline(const std::vector<Vector3>& points, bool isClosed);

    // The point at this fraction of the curve's length, from 0 to 1. On a closed curve, 1 to 2 is a second round.
    Vector3 At(float fraction) const;

private:
    struct Step {
        float distance;
        Vector3 point;
    };

    void GoOnTo(Vector3 point);

    std::vector<Step> _steps;
    bool _isClosed;
};

} // namespace Engine
