#include "engine/input/Picking.h"

#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/Mask.h"
#include "engine/input/TouchArea.h"

namespace Engine {
namespace {

// How far beyond its rectangle the node catches touches; empty when it catches none.
std::optional<float> OverhangOf(const Node& node)
{
    std::optional<float> overhang;
    for (Component* component : node.ComponentList()) {
        if (!component->IsActiveAndEnabled())
            continue;
        if (const auto* area = dynamic_cast<TouchArea*>(component))
            return area->Overhang();
        if (const auto* graphic = dynamic_cast<Graphic*>(component); graphic && graphic->CatchesTouches())
            overhang = 0;
    }
    return overhang;
}

bool Catches(Node& node, Vector2 screenPoint)
{
    const auto overhang = OverhangOf(node);
    if (!overhang)
        return false;
    const Rect& rect = *node.GetRect();
    return !rect.WorldBounds().IsEmpty() && rect.Bounds().Expanded(*overhang).Contains(rect.FromWorld(screenPoint).XY())
           && CanvasGroup::CatchesTouches(node) && !Mask::Hides(&node, screenPoint);
}

Node* TopmostIn(Node& node, Vector2 screenPoint)
{
    const auto& children = node.ChildList();
    for (std::size_t i = children.size(); i-- > 0;) {
        Node& child = *children[i];
        if (!child.IsActive() || child.Get<Canvas>()) // ElementAt() searches each nested canvas separately
            continue;
        if (Node* found = TopmostIn(child, screenPoint))
            return found;
    }
    return Catches(node, screenPoint) ? &node : nullptr;
}

} // namespace

Ref<Node> ElementAt(Vector2 screenPoint)
{
    const auto canvases = Canvas::All();
    for (std::size_t i = canvases.size(); i-- > 0;)
        if (Node* found = TopmostIn(*canvases[i]->GetNode(), screenPoint))
            return found;
    return nullptr;
}

std::optional<Vector2> ReachablePoint(const Node& node)
{
    const Box visible = node.GetRect()->WorldBounds().Intersection(Box::FromSize({}, Screen::Size()));
    if (!node.IsActiveInTree() || visible.IsEmpty())
        return std::nullopt;

    constexpr Vector2 Samples[] = {{0.5f, 0.5f}, {0.5f, 0.1f}, {0.5f, 0.9f}, {0.1f, 0.5f}, {0.9f, 0.5f}};
    for (const Vector2 fraction : Samples) {
        const Vector2 point = visible.PointAt(fraction);
        if (const Ref<Node> element = ElementAt(point); element && element->IsWithin(node))
            return point;
    }
    return std::nullopt;
}

} // namespace Engine
