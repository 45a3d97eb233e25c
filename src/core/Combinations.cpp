#include "core/Combinations.h"

#include <algorithm>
#include <numeric>

namespace Engine {

CombinationCounter::CombinationCounter(std::size_t count, std::size_t length)
    : _count(count), _positions(std::min(length, count)), _isOver(length > count)
{
    std::iota(_positions.begin(), _positions.end(), 0);
}

// Goes on to the next combination: finds the last position that can still grow, adds 1 to it, and puts all later
// positions directly behind it.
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

} // namespace Engine
