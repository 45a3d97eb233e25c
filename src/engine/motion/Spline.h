#pragma once

#include "engine/math/Vector3.h"

#include <vector>

namespace Engine {

// A smooth curve through points, which is walked at an even pace.
class Spline {
public:
    // A closed one leads back to where it began.
    Spline(const std::vector<Vector3>& points, bool isClosed);

    // Where that part of the whole way ends, from 0 to 1. A closed one goes round again beyond 1.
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
