#include "features/multi/picks/RouletteWalk.h"

#include <array>

RouletteWalk::RouletteWalk(const std::vector<bool>& takesPart, int decided) : _decided(decided)
{
    constexpr std::array Circle{0, 1, 3, 2};
    constexpr float LongestSeconds = 2;
    constexpr float LessForEachLeftOut = 0.5f;

    for (const int place : Circle)
        if (place < std::ssize(takesPart) && takesPart[place])
            _order.push_back(place);
    _duration = LongestSeconds - LessForEachLeftOut * static_cast<float>(Circle.size() - _order.size());
}

std::optional<RouletteWalk::Step> RouletteWalk::Next()
{
    constexpr float LongestSearch = 2;
    constexpr float Acceleration = 12000;

    const bool rests = _elapsed >= _duration && _place == _decided;
    if (_order.empty() || rests || _elapsed >= _duration + LongestSearch)
        return std::nullopt;
    const auto step = static_cast<float>(_steps);
    const float wait = step * step * step / Acceleration;
    _elapsed += wait;
    _place = _order[_steps++ % _order.size()];
    return Step{wait, _place};
}
