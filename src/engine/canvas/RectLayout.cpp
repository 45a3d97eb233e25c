// The part of Rect that measures content and brings sizes up to date.

#include "engine/canvas/Rect.h"

#include "engine/base/OnExit.h"
#include "engine/canvas/Fitter.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/canvas/SizeLimits.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

// True while sizes are being updated. Components that are asked for their size meanwhile read the rectangles as they
// are, without starting another update.
bool isArranging = false;

template <class T> T* FindEnabled(const Node& node)
{
    for (Component* component : node.ComponentList()) {
        if (auto* found = component->IsEnabled() ? dynamic_cast<T*>(component) : nullptr)
            return found;
    }
    return nullptr;
}

void KeepLarger(std::optional<float>& largest, float length)
{
    largest = std::max(largest.value_or(length), length);
}

} // namespace

void Rect::InvalidateLayout()
{
    ++_invalidations;
    NoteMove();
    for (Rect* rect = this; rect; rect = rect->ParentRect()) {
        rect->_outOfDate = true;
        rect->_measurements = {};
    }
}

void Rect::BringUpToDate() const
{
    if (_invalidationsSeen == _invalidations || isArranging)
        return;
    Rect* root = GetNode()->GetRect().Get();
    while (Rect* parent = root->ParentRect())
        root = parent;
    if (root->_outOfDate) {
        isArranging = true;
        const OnExit guard([] { isArranging = false; });
        root->Arrange({}, false, false);
        NoteMove();
    }
    _invalidationsSeen = _invalidations;
}

void Rect::Arrange(Vector2 parentSize, bool parentResized, bool placedByGroup)
{
    if (!_outOfDate && !parentResized)
        return;
    if (!placedByGroup)
        FitItself(parentSize);

    const Vector2 wanted = Span(parentSize) + _sizeDelta;
    const Vector2 size{Limited(0, wanted.x), Limited(1, wanted.y)};
    const bool resized = std::exchange(_size, size) != size;
    if (!std::exchange(_outOfDate, false) && !resized)
        return;

    const Node& node = *GetNode();
    LayoutGroup* group = FindEnabled<LayoutGroup>(node);
    if (group)
        group->Arrange(size);
    for (Node* child : node.ChildList()) {
        Rect& rect = *child->GetRect();
        if (!rect.StartsWorld())
            rect.Arrange(size, resized, group && LayoutGroup::Places(rect));
    }
}

void Rect::FitItself(Vector2 parentSize)
{
    const Vector2 span = Span(parentSize);
    for (int axis = 0; axis < 2; ++axis) {
        if (FollowsContent(axis))
            _sizeDelta[axis] = PreferredLength(axis, Limited(0, span.x + _sizeDelta.x)) - span[axis];
    }
    for (Component* component : GetNode()->ComponentList()) {
        if (auto* fitter = component->IsEnabled() ? dynamic_cast<IFitter*>(component) : nullptr) {
            _sizeDelta = fitter->Fit(span + _sizeDelta, parentSize) - span;
            _hasBeenPlaced = true;
        }
    }
}

void Rect::PlaceAt(Vector2 topLeft, Vector2 size)
{
    _anchorMin = _anchorMax = {0, 1};
    _offset = {topLeft.x + size.x * _pivot.x, -topLeft.y - size.y * (1 - _pivot.y), _offset.z};
    _sizeDelta = size;
    _hasBeenPlaced = true;
    _outOfDate |= size != _size;
}

bool Rect::FollowsContent(int axis) const
{
    return _sizing[axis] == Sizing::Content
           || (_sizing[axis] == Sizing::Unset && _anchorMin[axis] == _anchorMax[axis] && !_hasBeenPlaced);
}

float Rect::Limited(int axis, float length) const
{
    const SizeLimits* limits = FindEnabled<SizeLimits>(*GetNode());
    return limits ? limits->Limited(axis, length) : length;
}

float Rect::PreferredWidth() const
{
    return PreferredLength(0, 0);
}

float Rect::PreferredHeight(float width) const
{
    return PreferredLength(1, width);
}

float Rect::PreferredLength(int axis, float width) const
{
    std::optional<float> length = ContentLength(axis, width);
    if (!length)
        length = MeasureComponents(axis, width, true);
    return Limited(axis, length.value_or(0));
}

std::optional<float> Rect::ContentLength(int axis, float width) const
{
    std::optional<Measurement>& known = _measurements[axis];
    if (!known || known->width != width)
        known = Measurement{width, MeasureContent(axis, width)};
    return known->length;
}

std::optional<float> Rect::MeasureContent(int axis, float width) const
{
    std::optional<float> largest = MeasureComponents(axis, width, false);
    if (largest)
        return largest;

    for (Node* child : GetNode()->ChildList()) {
        const Rect& rect = *child->GetRect();
        const bool spans = rect._anchorMin[axis] == 0 && rect._anchorMax[axis] == 1;
        if (!spans || !child->IsActive() || rect.StartsWorld())
            continue;
        if (const auto length = rect.ContentLength(axis, axis == 0 ? 0 : rect.WidthWithin(width)))
            KeepLarger(largest, rect.Limited(axis, *length) - rect._sizeDelta[axis]);
    }
    return largest;
}

std::optional<float> Rect::MeasureComponents(int axis, float width, bool backdrops) const
{
    std::optional<float> largest;
    for (const Component* component : GetNode()->ComponentList()) {
        const auto* element = dynamic_cast<const ILayoutElement*>(component);
        if (element && component->IsEnabled() && element->IsBackdrop() == backdrops)
            KeepLarger(largest, axis == 0 ? element->PreferredWidth() : element->PreferredHeight(width));
    }
    return largest;
}

float Rect::WidthWithin(float parentWidth) const
{
    return FollowsContent(0) ? PreferredWidth() : Limited(0, Span({parentWidth, 0}).x + _sizeDelta.x);
}

} // namespace Engine
