#include "engine/canvas/Canvas.h"

#include "engine/app/Screen.h"
#include "engine/scene/Scenes.h"

namespace Engine {
namespace {

std::vector<Ref<Canvas>>& ActiveCanvases()
{
    static auto* canvases = new std::vector<Ref<Canvas>>;
    return *canvases;
}

Ref<Canvas> NearestCanvas(const Rect* rect)
{
    for (; rect; rect = rect->ParentRect()) {
        if (const Ref<Canvas> canvas = rect->GetNode()->Get<Canvas>())
            return canvas;
    }
    return nullptr;
}

// The part of the screen that canvases cover, in pixels.
Box InterfaceArea()
{
    const Vector2 screen = Screen::Size();
    const Vector2 area{screen.x * std::min(Canvas::WidthShare().value_or(1), 1.0f), screen.y};
    return Box::FromSize((screen - area) / 2, area);
}

} // namespace

REGISTER_COMPONENT(Canvas);

Canvas::Canvas()
{
    Screen::OnChanged.Add(this, [this] { Invalidate(); });
}

std::vector<Ref<Canvas>> Canvas::All()
{
    std::vector<Ref<Canvas>> canvases = ActiveCanvases();
    std::ranges::sort(canvases, {},
                      [](Ref<Canvas> canvas) { return std::pair(canvas->SortingOrder(), canvas->_sequenceNumber); });
    return canvases;
}

Ref<Canvas> Canvas::Of(const Node& node)
{
    return NearestCanvas(node.GetRect().Get());
}

Ref<Canvas> Canvas::Named(std::string_view name)
{
    for (const Ref<Canvas>& canvas : FindEverywhere<Canvas>()) {
        if (canvas->GetNode()->Name() == name)
            return canvas;
    }
    return nullptr;
}

void Canvas::FitArea(Vector2 area)
{
    SetReferenceResolution(area);
    _swapsSides = false;
}

void Canvas::SetReferenceResolution(Vector2 resolution)
{
    _swapsSides = true;
    _reference = resolution;
    Invalidate();
}

void Canvas::SetMatch(std::optional<float> match)
{
    _match = match;
    Invalidate();
}

Ref<Camera> Canvas::GetCamera() const
{
    if (const Ref<Canvas> outer = NearestCanvas(GetRect()->ParentRect()); outer && !_camera)
        return outer->GetCamera();
    return _camera;
}

bool Canvas::IsInWorld() const
{
    const Ref<Canvas> outer = NearestCanvas(GetRect()->ParentRect());
    return outer ? outer->IsInWorld() : _isInWorld;
}

bool Canvas::IsOutermost() const
{
    return !NearestCanvas(GetRect()->ParentRect());
}

float Canvas::ScaleFactor() const
{
    if (const Ref<Canvas> outer = NearestCanvas(GetRect()->ParentRect()))
        return outer->ScaleFactor();

    const Vector2 screen = Max(InterfaceArea().Size(), {1, 1});
    Vector2 reference = Max(ReferenceResolution(), {1, 1});
    if (_swapsSides && (screen.y > screen.x) != (reference.y > reference.x))
        std::swap(reference.x, reference.y);
    const Vector2 ratio = screen / reference;
    if (const std::optional<float> match = Match())
        return std::pow(ratio.x, 1 - *match) * std::pow(ratio.y, *match);
    return std::min(ratio.x, ratio.y);
}

Vector2 Canvas::Fit(Vector2 size, Vector2)
{
    if (IsInWorld() || !IsOutermost())
        return size;
    const float scale = ScaleFactor();
    const Box area = InterfaceArea();
    Rect& rect = *GetRect();
    rect.SetScale(scale);
    rect.SetLocalPosition(area.Min() + area.Size() * rect.Pivot());
    return area.Size() / scale;
}

void Canvas::OnActive()
{
    ActiveCanvases().push_back(this);
}

void Canvas::OnInactive()
{
    std::erase(ActiveCanvases(), Ref(this));
}

} // namespace Engine
