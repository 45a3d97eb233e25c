#include "ui/extensions/EnumerableExtensions.h"

#include <numeric>

CombinationCounter::CombinationCounter(std::size_t count, std::size_t length)
    : _count(count), _positions(std::min(length, count)), _isOver(length > count)
{
    std::iota(_positions.begin(), _positions.end(), 0);
}

// The last position that has room moves on, and those behind it close up.
void CombinationCounter::Advance()
{
    const std::size_t slack = _count - _positions.size();
    for (std::size_t place = _positions.size(); place-- > 0;) {
        if (_positions[place] < place + slack) {
            std::iota(_positions.begin() + place, _positions.end(), _positions[place] + 1);
            return;
        }
    }
    _isOver = true;
}

float EnumerableExtensions::GetVariance(std::span<const float> values)
{
    if (values.empty())
        return 0;
    const auto count = static_cast<float>(values.size());
    const float sum = std::accumulate(values.begin(), values.end(), 0.0f);
    const float squares = std::inner_product(values.begin(), values.end(), values.begin(), 0.0f);
    // Rounding can take the difference below 0 when the values are nearly equal.
    return std::max(0.0f, (squares - sum * sum / count) / count);
}
