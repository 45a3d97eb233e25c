#include "engine/canvas/LineGroup.h"

#include "engine/canvas/Rect.h"
#include "engine/canvas/SizeLimits.h"
#include "engine/scene/Node.h"

#include <numeric>

namespace Engine {
namespace {

float WeightOf(const Rect& child, int axis)
{
    const Ref<SizeLimits> limits = child.GetNode()->Get<SizeLimits>();
    if (limits && limits->IsEnabled() && limits->Flex() > 0)
        return limits->Flex();
    return child.SizingOf(axis) == Sizing::Fill ? 1 : 0;
}

} // namespace

REGISTER_COMPONENT(LineGroup, LayoutGroup);
REGISTER_COMPONENT(Row, LineGroup);
REGISTER_COMPONENT(Column, LineGroup);

float LineGroup::PreferredWidth() const
{
    return Extent(Lengths(PlacedChildren(), 0, {}, {}), 0) + Padding().Horizontal();
}

float LineGroup::PreferredHeight(float width) const
{
    const std::vector<Rect*> children = PlacedChildren();
    const std::vector<float> widths = Lengths(children, 0, width - Padding().Horizontal(), {});
    return Extent(Lengths(children, 1, {}, widths), 1) + Padding().Vertical();
}

void LineGroup::Arrange(Vector2 size)
{
    const std::vector<Rect*> children = PlacedChildren();
    const Vector2 room = size - Padding().Total();
    const std::vector<float> widths = Lengths(children, 0, room.x, {});
    const std::vector<float> heights = Lengths(children, 1, room.y, widths);

    const int across = 1 - _axis;
    const auto fraction = Alignment().fraction;
    Vector2 corner;
    corner[_axis] = (room[_axis] - Extent(_axis == 0 ? widths : heights, _axis)) * fraction[_axis].value_or(0);
    for (std::size_t index = 0; index < children.size(); ++index) {
        const Vector2 childSize{widths[index], heights[index]};
        corner[across] = (room[across] - childSize[across]) * fraction[across].value_or(0.5f);
        Place(*children[index], corner, childSize);
        corner[_axis] += childSize[_axis] + Spacing();
    }
}

std::vector<float> LineGroup::Lengths(const std::vector<Rect*>& children, int axis, std::optional<float> room,
                                      const std::vector<float>& widths) const
{
    const bool offersRoomAcross = room && axis != _axis;
    std::vector<float> lengths;
    for (const Rect* child : children) {
        const float width = axis == 0 ? 0 : widths[lengths.size()];
        if (offersRoomAcross && Fills(*child, axis, !Alignment().fraction[axis]))
            lengths.push_back(Limited(*child, axis, *room));
        else if (offersRoomAcross && axis == 0 && child->SizingOf(axis) == Sizing::Unset)
            // not more than the room, so that a long text wraps
            lengths.push_back(std::min(OwnLength(*child, axis, width), *room));
        else if (axis == _axis && WeightOf(*child, axis) > 0)
            lengths.push_back(axis == 0 ? child->PreferredWidth() : child->PreferredHeight(width));
        else
            lengths.push_back(OwnLength(*child, axis, width));
    }
    if (room && axis == _axis)
        ShareOut(children, *room, lengths);
    return lengths;
}

void LineGroup::ShareOut(const std::vector<Rect*>& children, float room, std::vector<float>& lengths) const
{
    std::vector<std::size_t> flexible;
    for (std::size_t index = 0; index < children.size(); ++index) {
        if (WeightOf(*children[index], _axis) > 0) {
            flexible.push_back(index);
            lengths[index] = 0;
        }
    }

    // The flexible children share the remaining room. A child whose share is outside its limits gets the nearest length
    // that they allow. The other children then share what is left.
    float rest = room - Extent(lengths, _axis);
    while (!flexible.empty()) {
        float weights = 0;
        for (const std::size_t index : flexible)
            weights += WeightOf(*children[index], _axis);
        const auto limited = std::ranges::find_if(flexible, [&](std::size_t index) {
            const float share = std::max(rest, 0.0f) * WeightOf(*children[index], _axis) / weights;
            lengths[index] = Limited(*children[index], _axis, share);
            return lengths[index] != share;
        });
        if (limited == flexible.end())
            break;
        rest -= lengths[*limited];
        flexible.erase(limited);
    }
}

float LineGroup::Extent(const std::vector<float>& lengths, int axis) const
{
    if (lengths.empty())
        return 0;
    if (axis != _axis)
        return std::ranges::max(lengths);
    return std::accumulate(lengths.begin(), lengths.end(), Spacing() * static_cast<float>(lengths.size() - 1));
}

} // namespace Engine
