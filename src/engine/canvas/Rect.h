#pragma once

#include "engine/canvas/Transform.h"
#include "engine/math/Box.h"

#include <array>
#include <optional>

namespace Engine {

// Where the length of one side comes from.
enum class Sizing : std::uint8_t {
    Open,    // nobody has said: the content's, unless its anchors span the parent or a row has room across
    Given,   // as it was set
    Content, // the content's
    Fill,    // all the room that a row, column or grid has
};

// The rectangle of a node, hung between two anchors of its parent's. Whatever is read is up to date: rows, columns,
// grids and fitters do their work when somebody looks.
class Rect final : public Transform {
public:
    // Disabled, so that no frame spends time on it.
    Rect() { SetEnabled(false); }

    // Anchors are fractions of the parent, the pivot one of the rectangle itself; both count from bottom left.
    Vector2 AnchorMin() const;
    Vector2 AnchorMax() const;
    void SetAnchors(Vector2 min, Vector2 max);
    void SetAnchorMax(Vector2 max) { SetAnchors(_anchorMin, max); }
    Vector2 Pivot() const { return _pivot; }
    void SetPivot(Vector2 pivot);
    // Both anchors and the pivot at one point: {0, 1} hangs the rectangle by its top left corner.
    void AnchorAt(Vector2 point);
    // Fills the parent but for the margins.
    void Stretch(Margins margins = {});

    // Where the pivot lies, from the anchor point.
    Vector2 Position() const;
    void SetPosition(Vector2 position);
    void SetX(float x) { SetPosition({x, Position().y}); }
    void SetY(float y) { SetPosition({Position().x, y}); }

    // What is added to the span between the anchors. With both at one point it is the size.
    Vector2 SizeDelta() const;
    void SetSizeDelta(Vector2 delta);
    void SetSizeDelta(int axis, float delta);

    Vector2 Size() const;
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    void SetSize(Vector2 size);
    void SetWidth(float width) { SetSide(0, width); }
    void SetHeight(float height) { SetSide(1, height); }

    // In the node's own space, whose origin is the pivot.
    Box Bounds() const;
    // Bottom left, top left, top right, bottom right.
    std::array<Vector3, 4> WorldCorners() const;
    // Moves and sizes the rectangle so that these become its bottom left and top right corner.
    void SetWorldCorners(Vector3 bottomLeft, Vector3 topRight);
    // The upright box around the corners: for a rectangle on a canvas, the pixels it covers.
    Box WorldBounds() const { return LocalToWorld().TransformBox(Bounds()); }
    bool ContainsScreenPoint(Vector2 screenPoint) const;

    // The size that would just hold the content: a text, a picture, a row's children, or what is stretched over it.
    float PreferredWidth() const;
    float PreferredHeight(float width) const;

    Sizing SizingOf(int axis) const { return _sizing[axis]; }
    void SetSizing(int axis, Sizing sizing);
    // A free child keeps its own anchors inside a row, column or grid: a background, a badge.
    bool IsFree() const { return _free; }
    void SetFree(bool free);

    // Tells that the preferred size or the children of this node have changed.
    void InvalidateLayout();
    // Takes over everything that decides the place of another rectangle.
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

    // Empty when the node holds nothing but backdrops. The width is asked for heights only.
    std::optional<float> ContentLength(int axis, float width) const;
    std::optional<float> MeasureContent(int axis, float width) const;
    std::optional<float> MeasureComponents(int axis, float width, bool backdrops) const;
    float PreferredLength(int axis, float width) const;
    float WidthWithin(float parentWidth) const;

    void Arrange(Vector2 parentSize, bool parentResized, bool placedByGroup);
    void FitItself(Vector2 parentSize);
    // For a group, which leaves the sizing as it is. The corner counts from the parent's top left one, y downwards.
    void TakePlace(Vector2 topLeft, Vector2 size);

    static inline std::uint64_t _invalidations = 1;

    Vector2 _anchorMin{0.5f, 0.5f};
    Vector2 _anchorMax{0.5f, 0.5f};
    Vector2 _pivot{0.5f, 0.5f};
    Vector2 _sizeDelta;
    Vector2 _size;
    std::array<Sizing, 2> _sizing{};
    bool _free = false;
    // A group or fitter that is switched off leaves the rectangle as it is, open sides too.
    bool _hasBeenPlaced = false;

    bool _outOfDate = true;
    mutable std::uint64_t _invalidationsSeen = 0;
    struct Measurement {
        float width;
        std::optional<float> length;
    };
    mutable std::array<std::optional<Measurement>, 2> _measurements;
};

// A point of the screen, in pixels from bottom left, in the space of a rectangle on a canvas.
inline Vector2 ToLocal(const Rect& rect, Vector2 screenPoint)
{
    return rect.FromWorld(screenPoint).XY();
}

} // namespace Engine
