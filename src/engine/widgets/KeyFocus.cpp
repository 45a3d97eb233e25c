#include "engine/widgets/KeyFocus.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/input/PointerDispatch.h"
#include "engine/layout/EnterMark.h"
#include "engine/layout/NextMark.h"
#include "engine/motion/LoopListBase.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/NearestTowards.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Selectable.h"
#include "engine/widgets/TextField.h"
#include "engine/widgets/Toggle.h"

namespace Engine {
namespace {

Ref<Selectable> focused;
// Where the focus was before, the last one at the end. When its widget goes, as with a popup, it goes on from there.
std::vector<Ref<Selectable>> former;
Date formerFrame;
std::int64_t firstFrameOfPresses = 0;

bool IsInSight(const Component& component)
{
    return ReachablePoint(*component.GetNode()).has_value();
}

// From the inside out: a strip may lie in a list.
std::vector<Ref<ScrollView>> ViewsAround(const Selectable& widget)
{
    std::vector<Ref<ScrollView>> views;
    for (Ref<Node> node = widget.GetNode(); node; node = node->Parent())
        if (const auto view = node->Get<ScrollView>())
            views.push_back(view);
    return views;
}

// What is scrolled out of sight counts when its list can be reached. In a list that turns, only the middle counts: the
// arrows bring the others there.
bool IsWithinReach(const Selectable& widget)
{
    if (!widget.IsActiveAndEnabled() || !widget.IsInteractable() || !widget.IsFocusable())
        return false;
    const auto cell = widget.GetNode()->FindAbove<LoopCellBase>();
    return (!cell || cell->IsInTheMiddle())
           && (IsInSight(widget)
               || std::ranges::any_of(ViewsAround(widget), [](auto& view) { return IsInSight(*view); }));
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

// Seen from outside, a list that turns is one place, also where nothing of it but its middle answers keys.
Box PlaceOf(const Selectable& widget, const Selectable& start, const std::vector<Ref<Selectable>>& widgets)
{
    const auto cell = widget.GetNode()->FindAbove<LoopCellBase>();
    const auto list = cell ? cell->GetNode()->FindAbove<LoopListBase>() : nullptr;
    const auto sharesCell = [&](const Ref<Selectable>& other) {
        return other.Get() != &widget && other->IsWithin(*cell->GetNode());
    };
    const bool isWholeList = list && !start.IsWithin(*list->GetNode()) && std::ranges::none_of(widgets, sharesCell);
    return (isWholeList ? list->GetRect() : widget.GetRect())->WorldBounds();
}

// What is out of sight is found from inside its list only. Who has scrolled away from the focus goes on from the edge
// behind which it lies.
Ref<Selectable> NextTowards(Ref<Selectable> start, Vector2 direction)
{
    const auto views = ViewsAround(*start);
    Box from = start->GetRect()->WorldBounds();
    for (const Ref<ScrollView>& view : views) {
        const Box seen = view->Viewport()->WorldBounds();
        from = from.Moved(Min({}, seen.Max() - from.Min()) + Max({}, seen.Min() - from.Max()));
    }
    auto widgets = WidgetsWithinReach();
    std::erase_if(widgets, [&views](const Ref<Selectable>& widget) {
        const auto isInside = [&](const Ref<ScrollView>& view) { return widget->IsWithin(*view->GetNode()); };
        return !IsInSight(*widget) && std::ranges::none_of(views, isInside);
    });
    std::vector<Box> places;
    for (const Ref<Selectable>& widget : widgets)
        places.push_back(PlaceOf(*widget, *start, widgets));
    const auto nearest = NearestTowards(from, direction, places);
    return nearest ? widgets[*nearest] : nullptr;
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

// Where the ring is, the arrows are its own: only what lies around it may take them.
bool OfferToHandlers(KeyStroke stroke, Ref<Selectable> start)
{
    const auto takes = [&](const Ref<IKeyHandler>& handler, bool aboveTheFocus) {
        const auto component = handler.As<Component>();
        if (!component || handler.As<Selectable>() || !component->IsActiveAndEnabled())
            return false;
        const Node& node = *component->GetNode();
        return (aboveTheFocus ? start && start->IsWithin(node) : ReachablePoint(node).has_value())
               && handler->OnKey(stroke);
    };
    const auto handlers = FindEverywhere<IKeyHandler>();
    const auto isTaken = [&](bool aboveTheFocus) {
        return std::any_of(handlers.rbegin(), handlers.rend(),
                           [&](auto& handler) { return takes(handler, aboveTheFocus); });
    };
    return isTaken(true) || (!(start && DirectionOf(stroke.key)) && isTaken(false));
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

// Whether it follows the last one faster than anybody reads. The Enter that ends a text presses nothing.
bool RunsOn(KeyStroke stroke, const Ref<Selectable>& start)
{
    constexpr TimeSpan Pause = TimeSpan::FromMilliseconds(280); // who taps on and on leaves 150 to 250
    static Date last;
    if (stroke.key != Key::Enter || stroke.isRepeat || (start && start.As<TextField>()))
        return false;
    // Where frames are long it may have come right after the one before, and the clock's other readings fall behind.
    return formerFrame - std::exchange(last, Clock::UtcNow()) < Pause;
}

// The topmost one is pressed. Among the answers of a story or the rows of a list the player chooses first.
bool OfferToPrimaryWidget(KeyStroke stroke, bool runsOn)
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
    if (first == primary.end()) {
        const auto mark = topmost.Get<EnterMark>();
        return (runsOn && mark && mark->Patience-- > 0) || primary.back()->OnKey(stroke);
    }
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

// Inside a list that turns, the arrows lead through what is in its middle before they turn it.
bool MoveInsideList(Vector2 direction, Ref<Selectable> start)
{
    const auto cell = start->GetNode()->FindAbove<LoopCellBase>();
    const Ref<Component> around = cell ? cell.As<Component>() : start->GetNode()->FindAbove<LoopListBase>();
    const Ref<Selectable> next = around ? NextTowards(start, direction) : nullptr;
    if (!next || !next->IsWithin(*around->GetNode()))
        return false;
    KeyFocus::Set(next);
    return true;
}

// Where nothing can be pressed, there is a text to read.
bool ScrollText(Vector2 direction)
{
    const auto widgets = WidgetsWithinReach();
    const auto views = FindEverywhere<ScrollView>();
    return std::any_of(views.rbegin(), views.rend(), [&](const Ref<ScrollView>& view) {
        return IsInSight(*view)
               && std::ranges::none_of(widgets,
                                       [&](const Ref<Selectable>& widget) {
                                           return widget->IsWithin(*view->GetNode()) && IsInSight(*widget);
                                       })
               && view->ScrollTowards(direction);
    });
}

void Move(Vector2 direction, Ref<Selectable> start)
{
    const Ref<Selectable> next = start ? NextTowards(start, direction) : nullptr;
    // No text that lies on the way is passed over.
    for (const Ref<ScrollView>& view : start ? ViewsAround(*start) : std::vector<Ref<ScrollView>>()) {
        const bool leadsInside = next && next->IsWithin(*view->GetNode());
        if (view->ScrollTowards(direction, leadsInside ? next->GetRect() : nullptr))
            return;
    }
    if (next)
        KeyFocus::Set(next);
    else if (!ScrollText(direction)) // the place may be one of before a popup, where nobody sees the ring yet
        KeyFocus::Set(start ? start : InTurnAfter(nullptr, false));
}

// While a call blocks all input, a field still takes letters, and so the keys that correct them. Those that lead
// to another place do nothing: there is none in reach, and what is typed behind them would be lost.
bool AnswerWhileBlocked(KeyStroke stroke)
{
    const auto field = focused.As<TextField>();
    if (!field || !field->HasFocus() || !WidgetsWithinReach().empty())
        return false;
    field->OnKey(stroke);
    return true;
}

void Answer(KeyStroke stroke)
{
    if (AnswerWhileBlocked(stroke))
        return Input::TakeKey(stroke.key);
    const Ref<Selectable> start = focused && IsWithinReach(*focused) ? focused : nullptr;
    const bool runsOn = RunsOn(stroke, start);
    const bool presses = stroke.key == Key::Enter || stroke.key == Key::Space || stroke.key == Key::Escape;
    if (presses && Clock::FrameNumber() < firstFrameOfPresses && !(start && start.As<TextField>()))
        return Input::TakeKey(stroke.key);
    const Ref<Selectable> place = start ? start : FormerPlace();
    const auto direction = DirectionOf(stroke.key);
    if (RevealBeforePress(stroke, start) || (start && start->OnKey(stroke))
        || (direction && place && MoveInsideList(*direction, place)) || OfferToHandlers(stroke, place)
        || OfferToPrimaryWidget(stroke, runsOn))
        return Input::TakeKey(stroke.key);
    if (direction)
        Move(*direction, place);
    else if (stroke.key == Key::Tab)
        KeyFocus::Set(InTurnAfter(place, stroke.shift));
}

// Nobody begins a new screen at a button of the header that was used on an earlier one.
void ForgetFormerScreen()
{
    static Ref<LoadedScene> screen;
    if (const Ref<LoadedScene> newest = LoadedScene::All().back(); std::exchange(screen, newest) != newest)
        former.clear();
}

void AnswerKeys()
{
    static Date thisFrame;
    formerFrame = std::exchange(thisFrame, Clock::UtcNow());
    const std::vector strokes(Input::KeyStrokes().begin(), Input::KeyStrokes().end());
    if (!strokes.empty())
        ForgetFormerScreen();
    for (const KeyStroke stroke : strokes) {
        Answer(stroke);
        // The back key is answered later in the frame, and may close what an Enter behind it would pay for.
        if (stroke.key == Key::Escape && Input::KeyPressed(Key::Escape))
            return;
    }
}

void EndFocusByTouch(Ref<Node> element)
{
    if (focused && !(element && element->IsWithin(*focused->GetNode())))
        focused = nullptr;
    former.clear();
}

const FrameHook answering(FrameStep::Input, AnswerKeys, 1);

} // namespace

void KeyFocus::HoldPressesBack()
{
    firstFrameOfPresses = Clock::FrameNumber() + 2;
}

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
    for (const Ref<ScrollView>& view : ViewsAround(*widget))
        view->Reveal(*widget->GetRect());
}

} // namespace Engine
