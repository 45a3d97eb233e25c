#include "engine/widgets/NearestTowards.h"

namespace Engine {
namespace {

// How far another box is from the focused box, in the direction of the arrow key and at a right angle to it.
struct Way {
    std::size_t index = 0;
    float start = 0; // distance between the edges that face each other
    float end = 0;   // `start` plus the length of the other box, so the distance to its far edge
    // Distances at a right angle to the direction of the arrow key, from the middle of the focused box: `aside` to the
    // near edge of the other box, `fromMiddle` to its middle.
    float aside = 0;
    float fromMiddle = 0;
    bool isInLine = false;

    // Vertical distances count double, because rows lie closer together than columns.
    float Length(int axis) const
    {
        return (axis == 0 ? Vector2{start, 2 * aside} : Vector2{aside, 2 * start}).Length();
    }
};

std::optional<Way> WayTo(std::size_t index, Box to, Box from, int axis, float sign)
{
    const Vector2 middles = (to.Center() - from.Center()) * sign;
    const int across = 1 - axis;
    const float fromMiddle = std::abs(middles[across]);
    const float aside = std::max(0.0f, fromMiddle - to.Size()[across] / 2);
    const bool isInLine = aside == 0 || fromMiddle < from.Size()[across] / 2;
    // A box that is off to the side counts only if its middle lies beyond the edge of `from`. Otherwise the right arrow
    // key could lead to a button that lies above the right half of a wide one.
    if (middles[axis] <= (isInLine ? 1 : from.Size()[axis] / 2))
        return std::nullopt;
    const float start = std::max(0.0f, middles[axis] - (from.Size() + to.Size())[axis] / 2);
    return Way{index, start, start + to.Size()[axis], aside, fromMiddle, isInLine};
}

} // namespace

std::optional<std::size_t> NearestTowards(Box from, Vector2 direction, const std::vector<Box>& boxes)
{
    const int axis = direction.x != 0 ? 0 : 1;
    std::vector<Way> inLine;
    std::vector<Way> beside;
    for (std::size_t index = 0; index < boxes.size(); ++index)
        if (const auto way = WayTo(index, boxes[index], from, axis, direction[axis]))
            (way->isInLine ? inLine : beside).push_back(*way);

    std::optional<Way> nearest;
    if (!inLine.empty()) {
        // Seen in the direction of the arrow key, all boxes that begin before the far edge of the nearest box count as
        // equally near. Of these, the one that is least off to the side wins.
        const float end = std::ranges::min_element(inLine, {}, &Way::start)->end;
        std::erase_if(inLine, [end](const Way& way) { return way.start > end; });
        nearest =
            *std::ranges::min_element(inLine, {}, [](const Way& way) { return std::pair(way.aside, way.fromMiddle); });
        std::erase_if(beside, [&](const Way& way) { return axis == 0 || way.end > nearest->start; });
    }
    for (const Way& way : beside)
        if (!nearest || way.Length(axis) < nearest->Length(axis))
            nearest = way;
    return nearest ? std::optional(nearest->index) : std::nullopt;
}

} // namespace Engine
