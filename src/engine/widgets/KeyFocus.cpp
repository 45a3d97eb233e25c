#include "engine/widgets/KeyFocus.h"

#include "engine/app/Frame.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/input/PointerDispatch.h"
#include "engine/layout/NextMark.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Selectable.h"
#include "engine/widgets/Toggle.h"

namespace Engine {
namespace {

Ref<Selectable> focused;

// What is scrolled out of sight counts when its list can be reached.
bool IsWithinReach(const Selectable& widget)
{
    if (!widget.IsActiveAndEnabled() || !widget.IsInteractable() || !widget.IsFocusable())
        return false;
    const auto list = widget.GetNode()->FindAbove<ScrollView>();
    return ReachablePoint(*widget.GetNode()) || (list && ReachablePoint(*list->GetNode()));
}

std::vector<Ref<Selectable>> WidgetsWithinReach()
{
    auto widgets = FindEverywhere<Selectable>();
    std::erase_if(widgets, [](const Ref<Selectable>& widget) { return !IsWithinReach(*widget); });
    return widgets;
}

Ref<Selectable> InTurnAfter(Ref<Selectable> start, bool backwards)
{
    auto widgets = WidgetsWithinReach();
    if (widgets.empty())
        return nullptr;
    if (backwards)
        std::ranges::reverse(widgets);
    auto place = std::ranges::find(widgets, start);
    return place == widgets.end() || ++place == widgets.end() ? widgets.front() : *place;
}

Ref<Selectable> NearestTowards(Ref<Selectable> start, Vector2 direction)
{
    constexpr float SidewaysPenalty = 3;
    const Vector2 origin = start->GetRect()->WorldBounds().Center();
    Ref<Selectable> nearest = start;
    float shortest = std::numeric_limits<float>::max();
    for (const Ref<Selectable>& widget : WidgetsWithinReach()) {
        const Vector2 way = widget->GetRect()->WorldBounds().Center() - origin;
        const float ahead = Dot(way, direction);
        const float distance = ahead + SidewaysPenalty * std::abs(Cross(way, direction));
        if (ahead > 1 && distance < shortest) {
            shortest = distance;
            nearest = widget;
        }
    }
    return nearest;
}

std::optional<Vector2> DirectionOf(Key key)
{
    switch (key) {
    case Key::Left:
        return Vector2{-1, 0};
    case Key::Right:
        return Vector2{1, 0};
    case Key::Up:
        return Vector2{0, 1};
    case Key::Down:
        return Vector2{0, -1};
    default:
        return std::nullopt;
    }
}

bool OfferToHandlers(KeyStroke stroke, Ref<Selectable> start)
{
    if (start && start->OnKey(stroke))
        return true;

    const auto takes = [&](const Ref<IKeyHandler>& handler, bool aboveTheFocus) {
        const auto component = handler.As<Component>();
        if (!component || handler.As<Selectable>() || !component->IsActiveAndEnabled())
            return false;
        const Node& node = *component->GetNode();
        return (aboveTheFocus ? start && start->IsWithin(node) : ReachablePoint(node).has_value())
               && handler->OnKey(stroke);
    };
    const auto handlers = FindEverywhere<IKeyHandler>();
    for (const bool aboveTheFocus : {true, false})
        if (std::any_of(handlers.rbegin(), handlers.rend(),
                        [&](auto& handler) { return takes(handler, aboveTheFocus); }))
            return true;
    return false;
}

// What the layouts mark as the way on: the topmost such button, or else a switch that it waits for.
Ref<Selectable> PrimaryWidget()
{
    Ref<Selectable> button;
    Ref<Selectable> toggle;
    for (const Ref<NextMark>& mark : FindEverywhere<NextMark>()) {
        const auto widget = mark->GetNode()->Get<Selectable>();
        if (!widget || !widget->IsActiveAndEnabled() || !widget->IsInteractable() || !ReachablePoint(*mark->GetNode()))
            continue;
        if (widget.As<Button>())
            button = widget;
        else if (widget.As<Toggle>() && !widget.As<Toggle>()->IsOn())
            toggle = widget;
    }
    return button ? button : toggle;
}

bool OfferToPrimaryWidget(KeyStroke stroke)
{
    const Ref<Selectable> widget = stroke.key == Key::Enter ? PrimaryWidget() : nullptr;
    return widget && widget->OnKey(stroke);
}

void Answer(KeyStroke stroke)
{
    const Ref<Selectable> start = focused && IsWithinReach(*focused) ? focused : nullptr;
    if (OfferToHandlers(stroke, start) || OfferToPrimaryWidget(stroke))
        Input::TakeKey(stroke.key);
    else if (const auto direction = DirectionOf(stroke.key); direction && start)
        KeyFocus::Set(NearestTowards(start, *direction));
    else if (direction || stroke.key == Key::Tab)
        KeyFocus::Set(InTurnAfter(start, stroke.shift));
}

void AnswerKeys()
{
    const std::vector strokes(Input::KeyStrokes().begin(), Input::KeyStrokes().end());
    for (const KeyStroke stroke : strokes)
        Answer(stroke);
}

void EndFocusByTouch(Ref<Node> element)
{
    if (focused && !(element && element->IsWithin(*focused->GetNode())))
        focused = nullptr;
}

const FrameHook answering(FrameStep::Input, AnswerKeys, 1);

} // namespace

Ref<Selectable> KeyFocus::Current()
{
    return focused;
}

void KeyFocus::Set(Ref<Selectable> widget)
{
    static const Subscription touches = PointerDispatch::OnPress.Add(Owner::Program(), EndFocusByTouch);
    focused = widget;
    if (!widget)
        return;
    if (const auto list = widget->GetNode()->FindAbove<ScrollView>())
        list->Reveal(*widget->GetRect());
}

} // namespace Engine
