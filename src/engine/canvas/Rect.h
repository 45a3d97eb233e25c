#pragma once

#include "engine/canvas/Transform.h"
#include "engine/math/Box.h"

#include <array>
#include <optional>

namespace Engine {

// What decides how long a side of a rectangle is.
enum class Sizing : std::uint8_t {
    Unset,   // default: fills the space between its anchors, or the breadth of its row or column; else fits the content
    Given,   // the length that was set
    Content, // just long enough for the content, such as a text or a picture
    Fill,    // takes the room that the other children of the row or column leave
};

// The rectangle of a node. Its place and size depend on two anchor points in the parent's rectangle. The values that
// its functions return are always up to date: rows, columns, grids and fitters do their work when a value is read.
class Rect final : public Transform {
public:
    // Disabled, because a Rect has no update functions that would have to be called in each frame.
    Rect() { SetEnabled(false); }

    // The anchors are points in the parent, and the pivot is a point in the rectangle itself. All three are fractions
    // of the size, counted from bottom left.
    Vector2 AnchorMin() const;
    Vector2 AnchorMax() const;
    void SetAnchors(Vector2 min, Vector2 max);
    void SetAnchorMax(Vector2 max) { SetAnchors(_anchorMin, max); }
    Vector2 Pivot() const { return _pivot; }
    void SetPivot(Vector2 pivot);
    // Sets both anchors and the pivot to the same point. With {0, 1}, the position is that of the rectangle's top left
    // corner, counted from the parent's top left corner.
    void AnchorAt(Vector2 point);
    // Fills the parent, except for the margins.
    void Stretch(Margins margins = {});

    // The offset from the anchor to the pivot. If AnchorMin() and AnchorMax() differ, the offset begins at a point
    // between them: in the middle for a pivot of {0.5, 0.5}, and at AnchorMin() for a pivot of {0, 0}.
    Vector2 Position() const;
    void SetPosition(Vector2 position);
    void SetX(float x) { SetPosition({x, Position().y}); }
    void SetY(float y) { SetPosition({Position().x, y}); }

    // How much longer each side is than the distance between the two anchors. When both anchors are the same point,
    // this is the size.
    Vector2 SizeDelta() const;
    void SetSizeDelta(Vector2 delta);
    void SetSizeDelta(int axis, float delta);

    Vector2 Size() const;
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    void SetSize(Vector2 size);
    void SetWidth(float width) { SetSide(0, width); }
    void SetHeight(float height) { SetSide(1, height); }

    // In the node's own coordinates, whose origin is the pivot.
    Box Bounds() const;
    // Bottom left, top left, top right, bottom right.
    std::array<Vector3, 4> WorldCorners() const;
    // Moves and resizes the rectangle so that its bottom left and top right corners come to these points.
    void SetWorldCorners(Vector3 bottomLeft, Vector3 topRight);
    // The smallest upright box that contains all corners. For a rectangle on a canvas that covers the screen, the box
    // is in pixels of the screen.
    Box WorldBounds() const { return LocalToWorld().TransformBox(Bounds()); }
    bool ContainsScreenPoint(Vector2 screenPoint) const;

    // The size that the content of the node needs: a text or the children of a row. If the node has no such content,
    // the children that are stretched over this rectangle decide. If these need no size either, a picture on the node
    // decides.
    float PreferredWidth() const;
    float PreferredHeight(float width) const;

    Sizing SizingOf(int axis) const { return _sizing[axis]; }
    void SetSizing(int axis, Sizing sizing);
    // A free child is not placed by the row, column or grid that it is in, and keeps its own anchors. For example a
    // background or a badge.
    bool IsFree() const { return _free; }
    void SetFree(bool free);

    // To be called when the preferred size or the children of this node have changed.
    void InvalidateLayout();
    // Copies everything that decides the place and size of the other rectangle.
    void CopyPlace(const Rect& other);

    Rect* ParentRect() const;

private:
    friend class LayoutGroup;

    const Transform* Base() const override { return ParentRect(); }
    Vector2 Origin() const override;
    void BringUpToDate() const override;
    void OnParentChanged() override { InvalidateLayout(); }
    void OnChildrenChanged() override { InvalidateLayout(); }

    void SetSide(int axis, float length);
    Vector2 ParentSize() const;
    Vector2 Span(Vector2 parentSize) const { return parentSize * (_anchorMax - _anchorMin); }
    bool FollowsContent(int axis) const;
    float Limited(int axis, float length) const;

    // The length that the content needs. Empty when the node holds nothing but backdrops (see ILayoutElement). `width`
    // is needed for heights only.
    std::optional<float> ContentLength(int axis, float width) const;
    std::optional<float> MeasureContent(int axis, float width) const;
    std::optional<float> MeasureComponents(int axis, float width, bool backdrops) const;
    float PreferredLength(int axis, float width) const;
    float WidthWithin(float parentWidth) const;

    void Arrange(Vector2 parentSize, bool parentResized, bool placedByGroup);
    void FitItself(Vector2 parentSize);
    // Called by the LayoutGroup that places this rectangle. Sets the present place and size, but not the Sizing, which
    // still says how the size is decided. `topLeft` counts from the parent's top left corner, and its y points down.
    void PlaceAt(Vector2 topLeft, Vector2 size);

    static inline std::uint64_t _invalidations = 1;

    Vector2 _anchorMin{0.5f, 0.5f};
    Vector2 _anchorMax{0.5f, 0.5f};
    Vector2 _pivot{0.5f, 0.5f};
    Vector2 _sizeDelta;
    Vector2 _size;
    std::array<Sizing, 2> _sizing{};
    bool _free = false;
    // Whether a group or a fitter has ever set the size. If so, a rectangle with Sizing::Unset keeps that size, even
    // after the group or fitter has been disabled.
    bool _hasBeenPlaced = false;

    bool _outOfDate = true;
    mutable std::uint64_t _invalidationsSeen = 0;
    struct Measurement {
        float width;
        std::optional<float> length;
    };
    mutable std::array<std::optional<Measurement>, 2> _measurements;
};

// Converts a point of the screen, in pixels from bottom left, into the coordinates of a rectangle. The rectangle must
// be on a canvas that covers the screen.
inline Vector2 ToLocal(const Rect& rect, Vector2 screenPoint)
{
    return rect.FromWorld(screenPoint).XY();
}

} // namespace Engine
