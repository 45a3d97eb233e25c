#include "ui/extensions/Vector2Extensions.h"

#include <numeric>

Vector2 Vector2Extensions::Average(std::span<const Vector2> vectors)
{
    if (vectors.empty())
        throw std::invalid_argument("The average of an empty list of vectors does not exist");
    return std::accumulate(vectors.begin(), vectors.end(), Vector2{}) / static_cast<float>(vectors.size());
}
