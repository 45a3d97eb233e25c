#include "engine/canvas/LayoutGroup.h"

#include "engine/canvas/AspectFitter.h"
#include "engine/canvas/Rect.h"
#include "engine/canvas/SizeFitter.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

bool HasFitter(const Rect& child, int axis)
{
    const Ref<SizeFitter> fitter = child.GetNode()->Get<SizeFitter>();
    return fitter && fitter->IsEnabled() && fitter->Fits(axis);
}

std::optional<float> HeightByAspect(const Rect& child, float width)
{
    const Ref<AspectFitter> fitter = child.GetNode()->Get<AspectFitter>();
    if (!fitter || !fitter->IsEnabled() || fitter->Mode() != AspectMode::WidthSetsHeight)
        return {};
    return fitter->Fit({width, 0}, {}).y;
}

} // namespace

REGISTER_COMPONENT(LayoutGroup);

bool LayoutGroup::Places(const Rect& child)
{
    return child.GetNode()->IsActive() && !child.IsFree() && !child.StartsWorld();
}

std::vector<Rect*> LayoutGroup::PlacedChildren() const
{
    std::vector<Rect*> children;
    for (Node* child : GetNode()->ChildList()) {
        if (Places(*child->GetRect()))
            children.push_back(child->GetRect().Get());
    }
    if (_reverse)
        std::ranges::reverse(children);
    return children;
}

float LayoutGroup::OwnLength(const Rect& child, int axis, float width)
{
    if (const auto height = axis == 1 ? HeightByAspect(child, width) : std::nullopt)
        return *height;
    if (child.SizingOf(axis) == Sizing::Given && !HasFitter(child, axis))
        return child.Limited(axis, child._sizeDelta[axis]);
    return axis == 0 ? child.PreferredWidth() : child.PreferredHeight(width);
}

bool LayoutGroup::Fills(const Rect& child, int axis, bool fillsWhenUnset)
{
    const Sizing sizing = child.SizingOf(axis);
    return sizing == Sizing::Fill || (sizing == Sizing::Unset && fillsWhenUnset && !HasFitter(child, axis));
}

float LayoutGroup::Limited(const Rect& child, int axis, float length)
{
    return child.Limited(axis, length);
}

void LayoutGroup::Place(Rect& child, Vector2 topLeft, Vector2 size) const
{
    child.PlaceAt(topLeft + Vector2{Padding().left, Padding().top}, size);
}

} // namespace Engine
