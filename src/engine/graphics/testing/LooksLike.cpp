#include "engine/graphics/testing/LooksLike.h"

#include <algorithm>
#include <cmath>

namespace Engine {

testing::AssertionResult LooksLike(Color actual, Color expected, float tolerance)
{
    const Color difference = actual.WithAlpha(1) * actual.a - expected.WithAlpha(1) * expected.a;
    if (std::max({std::abs(difference.r), std::abs(difference.g), std::abs(difference.b), std::abs(difference.a)})
        <= tolerance)
        return testing::AssertionSuccess();
    return testing::AssertionFailure() << actual << " does not look like " << expected;
}

} // namespace Engine
