#include "ui/extensions/Vector2Extensions.h"

#include <numeric>

Vector2 Vector2Extensions::Average(std::span<const Vector2> vectors)
{
    if (vectors.empty())
        throw std::invalid_argument("There is no average of no vectors");
    return std::accumulate(vectors.begin(), vectors.end(), Vector2{}) / static_cast<float>(vectors.size());
}
