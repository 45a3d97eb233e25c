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
// The widgets that had the focus before, the latest at the end. When the focused widget disappears, for example because
// its popup closes, the focus continues from the latest of these that is still within reach.
std::vector<Ref<Selectable>> former;
Date formerFrame;
std::int64_t firstFrameOfPresses = 0;

bool IsInSight(const Component& component)
{
    return ReachablePoint(*component.GetNode()).has_value();
}

// Returns the scroll views around the widget, the innermost first, for example a horizontal strip and then the list
// that contains it.
std::vector<Ref<ScrollView>> ViewsAround(const Selectable& widget)
{
    std::vector<Ref<ScrollView>> views;
    for (Ref<Node> node = widget.GetNode(); node; node = node->Parent())
        if (const auto view = node->Get<ScrollView>())
            views.push_back(view);
    return views;
}

// Whether keys can move the focus to the widget. A widget that is scrolled out of sight counts if its list can be
// reached. In a LoopList only the middle cell counts, because the arrows bring the other cells to the middle.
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

// Returns the box by which an arrow key finds the widget. This is usually the widget's own box. If the widget is the
// only one in its cell of a LoopList, and the focus comes from outside that list, it is the box of the whole list.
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

// Returns the widget to which an arrow leads from `start`, or null. Widgets that are scrolled out of sight count only
// if `start` is in the same list. If `start` itself is scrolled out of sight, the search begins at the edge of the list
// that is nearest to `start`.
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

// Offers the key to the handlers for whose node `fits` returns true, until one of them takes it. The last handler in
// document order is asked first.
bool OfferWhere(const auto& fits, KeyStroke stroke, const std::vector<Ref<IKeyHandler>>& handlers)
{
    return std::any_of(handlers.rbegin(), handlers.rend(), [&](const Ref<IKeyHandler>& handler) {
        const auto component = handler.As<Component>();
        return component && !handler.As<Selectable>() && component->IsActiveAndEnabled() && fits(*component->GetNode())
               && handler->OnKey(stroke);
    });
}

// Offers the key to the handlers on the node of `start` and on the nodes above it, and then to all other handlers that
// a finger could reach. The other handlers get the arrows only when `start` is null.
bool OfferToHandlers(KeyStroke stroke, Ref<Selectable> start)
{
    const auto handlers = FindEverywhere<IKeyHandler>();
    const auto isAroundStart = [&](const Node& node) { return start && start->IsWithin(node); };
    if (OfferWhere(isAroundStart, stroke, handlers))
        return true;
    if (start && DirectionOf(stroke.key))
        return false;
    return OfferWhere([](const Node& node) { return ReachablePoint(node).has_value(); }, stroke, handlers);
}

// An Enter that no handler takes goes to the widget with the highest of these values. Switch: a toggle that is off, and
// that the layout marks as `next`. Marked: a button that the layout marks as `next`. Main: a button that the theme
// marks as the main one.
enum class EnterTarget { No, Switch, Marked, Main };

EnterTarget EnterTargetOf(const Ref<Selectable>& widget)
{
    if (!widget->IsInteractable())
        return EnterTarget::No;
    if (widget->GetNode()->Get<EnterMark>())
        return EnterTarget::Main;
    if (!widget->GetNode()->Get<NextMark>())
        return EnterTarget::No;
    if (widget.As<Button>())
        return EnterTarget::Marked;
    const auto toggle = widget.As<Toggle>();
    return toggle && !toggle->IsOn() ? EnterTarget::Switch : EnterTarget::No;
}

std::vector<Ref<Selectable>> PrimaryWidgets()
{
    std::vector<Ref<Selectable>> primary;
    EnterTarget best = EnterTarget::Switch;
    for (const Ref<Selectable>& widget : FindEverywhere<Selectable>()) {
        const EnterTarget target = EnterTargetOf(widget);
        if (target < best || !widget->IsActiveAndEnabled() || !ReachablePoint(*widget->GetNode()))
            continue;
        if (std::exchange(best, target) != target)
            primary.clear();
        primary.push_back(widget);
    }
    return primary;
}

// Remembers the time of this Enter. Returns whether it follows the last one so quickly that nobody can have read
// anything in between.
bool RememberEnter()
{
    constexpr TimeSpan Pause = TimeSpan::FromMilliseconds(280); // repeated taps are 150 to 250 ms apart
    static Date last;
    // The key may have been pressed at any moment since the previous frame. The earliest of these moments is the
    // previous frame itself, so the pause is measured up to there. UtcNow() is used because the clock's other times
    // fall behind when frames are long.
    return formerFrame - std::exchange(last, Clock::UtcNow()) < Pause;
}

// Lets Enter press the topmost of the PrimaryWidgets(). If several of them are alike, such as the answers in a story or
// the rows of a list, the first of them only gets the focus, so that the player can choose.
bool OfferToPrimaryWidget(KeyStroke stroke, bool followsTooQuickly)
{
    const auto primary = PrimaryWidgets();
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
        return (followsTooQuickly && mark && mark->EntersToIgnore-- > 0) || primary.back()->OnKey(stroke);
    }
    KeyFocus::Set(*first);
    return true;
}

// If the focused widget is scrolled out of sight, Enter and Space only scroll back to it. The next press counts.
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

// In a LoopList, the arrows first move the focus among the widgets of the middle cell. They turn the list only when no
// widget of the cell lies in that direction.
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

// Scrolls the topmost ScrollView that shows no widget to press. The player is probably reading a text there.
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
    // Scrolls the list first, so that no text on the way to the next widget is skipped.
    for (const Ref<ScrollView>& view : start ? ViewsAround(*start) : std::vector<Ref<ScrollView>>()) {
        const bool leadsInside = next && next->IsWithin(*view->GetNode());
        if (view->ScrollTowards(direction, leadsInside ? next->GetRect() : nullptr))
            return;
    }
    if (next)
        KeyFocus::Set(next);
    else if (!ScrollText(direction))
        KeyFocus::Set(start ? start : InTurnAfter(nullptr, false)); // a popup may have taken the focus from `start`
}

// While a server call blocks all input, a text field that has the focus still takes letters. So it must also take the
// keys that correct them, such as Backspace. Keys that would move the focus do nothing: no other widget can take the
// focus now, and the field must keep it to get the next letters.
bool AnswerWhileBlocked(KeyStroke stroke)
{
    const auto field = focused.As<TextField>();
    if (!field || !field->HasFocus() || !WidgetsWithinReach().empty())
        return false;
    field->OnKey(stroke);
    return true;
}

// Whether the key must be ignored now, because of IgnorePressesBriefly().
bool IsPressIgnored(Key key)
{
    const bool presses = key == Key::Enter || key == Key::Space || key == Key::Escape;
    return presses && Clock::FrameNumber() < firstFrameOfPresses;
}

// Offers the key to one widget or handler after another, until one of them takes it. If none does, Tab and the arrows
// move the focus. Returns whether the key was taken.
bool Answer(KeyStroke stroke)
{
    if (AnswerWhileBlocked(stroke))
        return true;

    const Ref<Selectable> start = focused && IsWithinReach(*focused) ? focused : nullptr;
    const bool isTyping = start && start.As<TextField>();
    const bool isNewEnter = stroke.key == Key::Enter && !stroke.isRepeat;
    // In a text field, Enter only ends the edit. So it does not count as a press.
    const bool followsTooQuickly = isNewEnter && !isTyping && RememberEnter();
    if (!isTyping && IsPressIgnored(stroke.key))
        return true;

    const Ref<Selectable> place = start ? start : FormerPlace();
    const auto direction = DirectionOf(stroke.key);
    if (RevealBeforePress(stroke, start) || (start && start->OnKey(stroke)))
        return true;
    if (direction && place && MoveInsideList(*direction, place))
        return true;
    if (OfferToHandlers(stroke, place) || (isNewEnter && OfferToPrimaryWidget(stroke, followsTooQuickly)))
        return true;

    if (direction)
        Move(*direction, place);
    else if (stroke.key == Key::Tab)
        KeyFocus::Set(InTurnAfter(place, stroke.shift));
    return false;
}

// Header buttons exist on several screens. On a new screen, the focus must not continue from a button that had the
// focus on an earlier screen.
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
        if (Answer(stroke))
            Input::TakeKey(stroke.key);
        // Escape is also the back key, which is handled later in this frame and may close a popup. An Enter that
        // follows the Escape must not press a button of that popup, which may cost something. So the keys after an
        // unhandled Escape are dropped.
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

void KeyFocus::IgnorePressesBriefly()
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
