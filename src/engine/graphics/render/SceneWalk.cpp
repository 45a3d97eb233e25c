#include "engine/graphics/render/SceneWalk.h"

#include "core/Log.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/Graphic.h"
#include "engine/graphics/Mask.h"
#include "engine/graphics/RectMask.h"
#include "engine/graphics/render/DrawList.h"
#include "engine/graphics/world/Camera.h"
#include "engine/scene/Scenes.h"

#include <algorithm>
#include <limits>

namespace Engine {
namespace {

// How far the elements of a canvas may reach forwards and backwards. An element that is rotated about x or y must not
// be cut off.
constexpr float CanvasDepth = 1e5f;
// The distance of a canvas that covers the screen. Nothing is nearer, so the canvas is drawn after all sprites of the
// same order.
constexpr float NearestDistance = std::numeric_limits<float>::lowest();

template <class T> T* EnabledOn(const Node& node)
{
    for (Component* component : node.ComponentList()) {
        if (auto* wanted = dynamic_cast<T*>(component); wanted && component->IsEnabled())
            return wanted;
    }
    return nullptr;
}

void AddGraphic(DrawList& list, Graphic& graphic, float alpha)
{
    const Color tint = graphic.Tint().WithAlpha(graphic.Tint().a * alpha);
    if (tint.a <= 0 || graphic.Alpha() <= 0)
        return;
    RunGuarded([&] {
        const Mesh& mesh = MeshFor(list, graphic);
        const Matrix localToWorld = graphic.GetRect()->LocalToWorld();
        if (list.PixelBounds(graphic.MeshExtent(), localToWorld).Overlaps(list.VisiblePixels()))
            list.Add(mesh, localToWorld, tint, graphic.GetMaterial());
    });
}

// Adds the graphics of the node and of all nodes below it. `alpha` is the opacity of `node`, and a CanvasGroup on
// `node` itself is ignored. CanvasGroups further below are applied as usual.
void AddBranch(DrawList& list, const Node& node, float alpha)
{
    if (alpha <= 0)
        return;
    Mask* mask = EnabledOn<Mask>(node);
    for (Component* component : node.ComponentList()) {
        auto* graphic = dynamic_cast<Graphic*>(component);
        if (graphic && graphic->IsEnabled() && (!mask || mask->ShowsGraphic()))
            AddGraphic(list, *graphic, alpha);
    }

    if (mask)
        mask->PushOnto(list);
    if (!list.VisiblePixels().IsEmpty()) {
        for (const Node* child : node.ChildList()) {
            if (!child->IsActive() || child->GetRect()->StartsWorld() || child->Get<Canvas>())
                continue;
            const CanvasGroup* group = EnabledOn<CanvasGroup>(*child);
            AddBranch(list, *child, group ? alpha * group->Alpha() : alpha);
        }
    }
    if (mask)
        list.PopMask();
}

// Something that a camera draws. Either `graphic` or `canvas` is null.
struct WorldEntry {
    int order = 0;
    float distance = 0;
    Graphic* graphic = nullptr;
    Canvas* canvas = nullptr;
    // The RectMask on the nearest ancestor of `graphic` that has one. Null when there is none, and for a canvas.
    RectMask* mask = nullptr;
};

void CollectWorld(std::vector<WorldEntry>& entries, const Node& node, const Camera& camera, bool isOnCanvas,
                  RectMask* mask)
{
    if (!node.IsActive())
        return;
    isOnCanvas = node.Get<Canvas>() || (isOnCanvas && !node.GetRect()->StartsWorld());
    if (!isOnCanvas && camera.Sees(node.Layer())) {
        for (Component* component : node.ComponentList()) {
            if (auto* graphic = dynamic_cast<Graphic*>(component); graphic && graphic->IsEnabled())
                entries.push_back({.order = graphic->SortingOrder(), .graphic = graphic, .mask = mask});
        }
        if (RectMask* own = EnabledOn<RectMask>(node))
            mask = own;
    }
    for (const Node* child : node.ChildList())
        CollectWorld(entries, *child, camera, isOnCanvas, mask);
}

// Returns everything that the camera draws, in the order in which it is drawn.
std::vector<WorldEntry> SortedEntries(Camera& camera)
{
    std::vector<WorldEntry> entries;
    for (const Ref<Node>& root : AllRoots())
        CollectWorld(entries, *root, camera, false, nullptr);
    const Matrix worldToView = camera.WorldToView();
    const auto distanceOf = [&](const Component& component) {
        return worldToView.TransformPoint(component.GetRect()->WorldPosition()).z;
    };
    for (WorldEntry& entry : entries)
        entry.distance = distanceOf(*entry.graphic);

    for (const Ref<Canvas>& canvas : Canvas::All()) {
        const bool isInWorld = canvas->IsInWorld();
        if (isInWorld ? camera.Sees(canvas->GetNode()->Layer()) : canvas->GetCamera() == Ref(&camera))
            entries.push_back({.order = canvas->SortingOrder(),
                               .distance = isInWorld ? distanceOf(*canvas) : NearestDistance,
                               .canvas = canvas.Get()});
    }
    std::ranges::stable_sort(entries, {},
                             [](const WorldEntry& entry) { return std::pair(entry.order, -entry.distance); });
    return entries;
}

} // namespace

Matrix ScreenToClip()
{
    return Matrix::Orthographic(Box::FromSize({}, Screen::Size()), -CanvasDepth, CanvasDepth);
}

const Mesh& MeshFor(const DrawList& list, Graphic& graphic)
{
    graphic.SetPixelsPerUnit(list.PixelsPerUnit(graphic.GetRect()->LocalToWorld()));
    return graphic.GetMesh();
}

void AddCanvas(DrawList& list, Canvas& canvas)
{
    if (!canvas.IsInWorld())
        list.SetView(ScreenToClip());
    AddBranch(list, *canvas.GetNode(), CanvasGroup::AlphaOf(*canvas.GetNode()));
}

void AddHiddenCanvas(DrawList& list, Canvas& canvas)
{
    list.SetView(ScreenToClip());
    AddBranch(list, *canvas.GetNode(), 1);
}

void AddWorld(DrawList& list, Camera& camera)
{
    const Matrix worldToClip = camera.WorldToClip();
    for (const WorldEntry& entry : SortedEntries(camera)) {
        list.SetView(worldToClip);
        if (entry.mask)
            entry.mask->PushOnto(list);
        if (entry.canvas)
            AddCanvas(list, *entry.canvas);
        else
            AddGraphic(list, *entry.graphic, 1);
        if (entry.mask)
            list.PopMask();
    }
}

} // namespace Engine
