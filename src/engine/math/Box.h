#pragma once

#include "engine/math/Margins.h"
#include "engine/math/Vector2.h"

#include <iosfwd>

namespace Engine {

// An axis-aligned rectangle, given by its bottom left corner and its size. A plain value; the rectangle of a node is a
// Rect.
struct Box {
    float x = 0;
    float y = 0;
    float width = 0;
    float height = 0;

    // From (0, 0) to (1, 1). In texture coordinates, this is the whole texture.
    static constexpr Box Unit() { return {0, 0, 1, 1}; }
    static constexpr Box FromSize(Vector2 min, Vector2 size) { return {min.x, min.y, size.x, size.y}; }
    static constexpr Box FromCenter(Vector2 center, Vector2 size) { return FromSize(center - size / 2, size); }
    // Takes any two opposite corners, in any order.
    static Box FromCorners(Vector2 one, Vector2 other);

    constexpr float Left() const { return x; }
    constexpr float Right() const { return x + width; }
    constexpr float Bottom() const { return y; }
    constexpr float Top() const { return y + height; }
    constexpr Vector2 Min() const { return {x, y}; }
    constexpr Vector2 Max() const { return {Right(), Top()}; }
    constexpr Vector2 Size() const { return {width, height}; }
    constexpr Vector2 Center() const { return PointAt({0.5f, 0.5f}); }
    constexpr bool IsEmpty() const { return width <= 0 || height <= 0; }

    // (0, 0) is the bottom left corner, (1, 1) the top right one.
    constexpr Vector2 PointAt(Vector2 fraction) const { return Min() + Size() * fraction; }
    // The reverse of PointAt(). Gives 0 on an axis on which the box has no length.
    Vector2 FractionOf(Vector2 point) const;

    // A point on the left or lower edge counts as inside, one on the right or upper edge as outside. So boxes that
    // touch never contain the same point.
    bool Contains(Vector2 point) const;
    bool Contains(Box other) const;
    bool Overlaps(Box other) const;

    constexpr Box Moved(Vector2 offset) const { return FromSize(Min() + offset, Size()); }
    constexpr Box Inset(Margins margins) const
    {
        return {x + margins.left, y + margins.bottom, width - margins.Horizontal(), height - margins.Vertical()};
    }
    constexpr Box Expanded(float distance) const { return Inset(Margins::All(-distance)); }
    // The part that both boxes have in common. It is empty when they do not overlap.
    Box Intersection(Box other) const;
    Box Including(Vector2 point) const;
    Box Including(Box other) const;

    constexpr bool operator==(const Box&) const = default;
};

std::ostream& operator<<(std::ostream& stream, Box box);

} // namespace Engine
