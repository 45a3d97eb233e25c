#include "ui/extensions/EnumerableExtensions.h"

#include <numeric>

float EnumerableExtensions::GetVariance(std::span<const float> values)
{
    if (values.empty())
        return 0;
    const auto count = static_cast<float>(values.size());
    const float sum = std::accumulate(values.begin(), values.end(), 0.0f);
    const float squares = std::inner_product(values.begin(), values.end(), values.begin(), 0.0f);
    // When the values are nearly equal, rounding errors can make the difference negative.
    return std::max(0.0f, (squares - sum * sum / count) / count);
}
