#include "engine/widgets/KeyFocus.h"

#include "engine/app/Frame.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/input/PointerDispatch.h"
#include "engine/layout/EnterMark.h"
#include "engine/layout/NextMark.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Selectable.h"
#include "engine/widgets/Toggle.h"

namespace Engine {
namespace {

Ref<Selectable> focused;
// Where the focus was before, the last one at the end. When its widget goes, as with a popup, it goes on from there.
std::vector<Ref<Selectable>> former;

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

// How much a widget is the way on: a button that the theme calls the main one, one that the layout marks, or a switch
// for which such a button waits.
enum class WayOn { No, Switch, Marked, Main };

WayOn WayOnBy(const Ref<Selectable>& widget)
{
    if (!widget->IsInteractable())
        return WayOn::No;
    if (widget->GetNode()->Get<EnterMark>())
        return WayOn::Main;
    if (!widget->GetNode()->Get<NextMark>())
        return WayOn::No;
    const auto toggle = widget.As<Toggle>();
    return widget.As<Button>() ? WayOn::Marked : toggle && !toggle->IsOn() ? WayOn::Switch : WayOn::No;
}

std::vector<Ref<Selectable>> PrimaryWidgets()
{
    std::vector<Ref<Selectable>> primary;
    WayOn best = WayOn::Switch;
    for (const Ref<Selectable>& widget : FindEverywhere<Selectable>()) {
        const WayOn way = WayOnBy(widget);
        if (way < best || !widget->IsActiveAndEnabled() || !ReachablePoint(*widget->GetNode()))
            continue;
        if (std::exchange(best, way) != way)
            primary.clear();
        primary.push_back(widget);
    }
    return primary;
}

// The topmost one is pressed. Among the answers of a story or the rows of a list the player chooses first.
bool OfferToPrimaryWidget(KeyStroke stroke)
{
    const auto primary =
        stroke.key == Key::Enter && !stroke.isRepeat ? PrimaryWidgets() : std::vector<Ref<Selectable>>();
    if (primary.empty())
        return false;
    const Node& topmost = *primary.back()->GetNode();
    const auto isAnotherLikeIt = [&](const Ref<Selectable>& widget) {
        const Node& node = *widget->GetNode();
        return node.Name() == topmost.Name() && node.Parent() != topmost.Parent();
    };
    const auto first = std::ranges::find_if(primary, isAnotherLikeIt);
    if (first == primary.end())
        return primary.back()->OnKey(stroke);
    KeyFocus::Set(*first);
    return true;
}

// What was scrolled out of sight is shown before it is pressed.
bool RevealBeforePress(KeyStroke stroke, Ref<Selectable> start)
{
    const bool isPress = stroke.key == Key::Enter || stroke.key == Key::Space;
    if (!isPress || !start || ReachablePoint(*start->GetNode()))
        return false;
    KeyFocus::Set(start);
    return true;
}

Ref<Selectable> FormerPlace()
{
    std::erase(former, nullptr);
    const auto place =
        std::find_if(former.rbegin(), former.rend(), [](auto& widget) { return IsWithinReach(*widget); });
    return place == former.rend() ? nullptr : *place;
}

void Answer(KeyStroke stroke)
{
    Ref<Selectable> start = focused && IsWithinReach(*focused) ? focused : nullptr;
    if (RevealBeforePress(stroke, start) || OfferToHandlers(stroke, start) || OfferToPrimaryWidget(stroke))
        return Input::TakeKey(stroke.key);
    if (!start)
        start = FormerPlace();
    if (const auto direction = DirectionOf(stroke.key); direction && start)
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
    former.clear();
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
    if (focused && focused != widget) {
        std::erase(former, focused);
        former.push_back(focused);
    }
    focused = widget;
    if (!widget)
        return;
    if (const auto list = widget->GetNode()->FindAbove<ScrollView>())
        list->Reveal(*widget->GetRect());
}

} // namespace Engine
