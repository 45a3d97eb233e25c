#include "engine/canvas/Rect.h"

#include "engine/scene/Node.h"

namespace Engine {

REGISTER_COMPONENT(Rect, Transform);

Vector2 Rect::AnchorMin() const
{
    BringUpToDate();
    return _anchorMin;
}

Vector2 Rect::AnchorMax() const
{
    BringUpToDate();
    return _anchorMax;
}

void Rect::SetAnchors(Vector2 min, Vector2 max)
{
    if (min == _anchorMin && max == _anchorMax)
        return;
    for (int axis = 0; axis < 2; ++axis) {
        if (_sizing[axis] == Sizing::Unset && min[axis] != max[axis])
            _sizeDelta[axis] = 0;
    }
    _anchorMin = min;
    _anchorMax = max;
    InvalidateLayout();
}

void Rect::SetPivot(Vector2 pivot)
{
    if (std::exchange(_pivot, pivot) != pivot)
        InvalidateLayout();
}

void Rect::AnchorAt(Vector2 point)
{
    SetAnchors(point, point);
    SetPivot(point);
}

void Rect::Stretch(Margins margins)
{
    SetAnchors({0, 0}, {1, 1});
    SetSizeDelta(-margins.Total());
    SetPosition(Vector2{margins.left, margins.bottom} - margins.Total() * _pivot);
}

Vector2 Rect::Position() const
{
    BringUpToDate();
    return _offset.XY();
}

void Rect::SetPosition(Vector2 position)
{
    _offset = {position, _offset.z};
    NoteMove();
}

Vector2 Rect::SizeDelta() const
{
    BringUpToDate();
    return _sizeDelta;
}

void Rect::SetSizeDelta(Vector2 delta)
{
    SetSizeDelta(0, delta.x);
    SetSizeDelta(1, delta.y);
}

void Rect::SetSizeDelta(int axis, float delta)
{
    if (_sizeDelta[axis] == delta && _sizing[axis] == Sizing::Given)
        return;
    _sizeDelta[axis] = delta;
    _sizing[axis] = Sizing::Given;
    InvalidateLayout();
}

Vector2 Rect::Size() const
{
    BringUpToDate();
    return _size;
}

void Rect::SetSize(Vector2 size)
{
    SetSide(0, size.x);
    SetSide(1, size.y);
}

void Rect::SetSide(int axis, float length)
{
    // Reads the parent's size only if it is needed, because reading it brings the whole layout up to date.
    if (_anchorMin[axis] != _anchorMax[axis]) {
        const Vector2 parentSize = ParentSize();
        length -= Span(parentSize)[axis];
    }
    SetSizeDelta(axis, length);
}

Box Rect::Bounds() const
{
    const Vector2 size = Size();
    return Box::FromSize(-size * _pivot, size);
}

std::array<Vector3, 4> Rect::WorldCorners() const
{
    const Box bounds = Bounds();
    return {ToWorld(bounds.PointAt({0, 0})), ToWorld(bounds.PointAt({0, 1})), ToWorld(bounds.PointAt({1, 1})),
            ToWorld(bounds.PointAt({1, 0}))};
}

void Rect::SetWorldCorners(Vector3 bottomLeft, Vector3 topRight)
{
    const Box bounds = Box::FromCorners(FromWorld(bottomLeft).XY(), FromWorld(topRight).XY());
    const Vector3 pivot = ToWorld(bounds.PointAt(_pivot));
    SetSize(bounds.Size());
    SetWorldPosition(pivot);
}

bool Rect::ContainsScreenPoint(Vector2 screenPoint) const
{
    const std::optional<Matrix> toLocal = LocalToWorld().Inverse();
    return toLocal && Bounds().Contains(toLocal->TransformPoint(screenPoint).XY());
}

void Rect::SetSizing(int axis, Sizing sizing)
{
    _sizing[axis] = sizing;
    InvalidateLayout();
}

void Rect::SetFree(bool free)
{
    _free = free;
    InvalidateLayout();
}

void Rect::CopyPlace(const Rect& other)
{
    _offset = other._offset;
    _anchorMin = other._anchorMin;
    _anchorMax = other._anchorMax;
    _pivot = other._pivot;
    _sizeDelta = other._sizeDelta;
    _sizing = other._sizing;
    _free = other._free;
    SetScale(other.Scale());
    SetAngles(other.Angles());
    SetStartsWorld(other.StartsWorld());
    _hasBeenPlaced = other._hasBeenPlaced;
}

Rect* Rect::ParentRect() const
{
    const Ref<Node> parent = GetNode()->Parent();
    return parent && !StartsWorld() ? parent->GetRect().Get() : nullptr;
}

Vector2 Rect::ParentSize() const
{
    const Rect* parent = ParentRect();
    return parent ? parent->Size() : Vector2();
}

Vector2 Rect::Origin() const
{
    const Rect* parent = ParentRect();
    if (!parent)
        return {};
    return parent->_size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent->_pivot);
}

Ref<Rect> Node::GetRect() const
{
    return _rect;
}

Ref<Transform> Node::GetTransform() const
{
    return _rect;
}

Ref<Rect> Component::GetRect() const
{
    return GetNode()->GetRect();
}

Ref<Transform> Component::GetTransform() const
{
    return GetNode()->GetTransform();
}

} // namespace Engine
