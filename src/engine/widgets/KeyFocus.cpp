#include "engine/widgets/KeyFocus.h"

#include "engine/app/Clock.h"
#include "engine/app/Frame.h"
#include "engine/canvas/Rect.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/input/PointerDispatch.h"
#include "engine/layout/EnterMark.h"
#include "engine/motion/LoopListBase.h"
#include "engine/scene/Scenes.h"
#include "engine/widgets/KeyTargets.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Selectable.h"
#include "engine/widgets/TextField.h"

namespace Engine {
namespace {

Ref<Selectable> focused;
// The widgets that had the focus before, the latest at the end. When the focused widget disappears, for example because
// its popup closes, the focus continues from the latest of these that is still within reach.
std::vector<Ref<Selectable>> former;
std::int64_t firstFrameOfPresses = 0; // Enter, Space and Escape press nothing before this frame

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

// Offers the key to the handlers whose nodes pass the test `fits`, one after the other, until one of them takes it.
// Begins with the last handler in document order.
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

// Remembers the time of this Enter. Returns whether it follows the last one so quickly that nobody can have read
// anything in between.
bool RememberEnter(Date previousFrame)
{
    constexpr TimeSpan Pause = TimeSpan::FromMilliseconds(280); // repeated taps are 150 to 250 ms apart
    static Date last;
    // The key may have been pressed at any time since the previous frame. The earliest moment is assumed, so that long
    // frames do not make quick taps look slow. UtcNow() is used because the other times of Clock count at most 0.1
    // seconds for each frame.
    return previousFrame - std::exchange(last, Clock::UtcNow()) < Pause;
}

// Lets Enter press the frontmost of the widgets from KeyTargets::ForEnter(). But if several of them are alike, such as
// the answers in a story or the rows of a list, Enter presses none of them. It only moves the focus to the first one,
// so that the player can choose.
bool OfferToEnterTarget(KeyStroke stroke, bool followsTooQuickly)
{
    const auto targets = KeyTargets::ForEnter();
    if (targets.empty())
        return false;
    const Node& topmost = *targets.back()->GetNode();
    const auto isAnotherLikeIt = [&](const Ref<Selectable>& widget) {
        const Node& node = *widget->GetNode();
        return node.Name() == topmost.Name() && node.Parent() != topmost.Parent();
    };
    const auto first = std::ranges::find_if(targets, isAnotherLikeIt);
    if (first != targets.end()) {
        KeyFocus::Set(*first);
        return true;
    }
    const auto mark = topmost.Get<EnterMark>();
    return (followsTooQuickly && mark && mark->EntersToIgnore-- > 0) || targets.back()->OnKey(stroke);
}

// If the focused widget is scrolled out of sight, Enter and Space only scroll back to it. The next press counts.
bool RevealBeforePress(KeyStroke stroke, Ref<Selectable> current)
{
    const bool isPress = stroke.key == Key::Enter || stroke.key == Key::Space;
    if (!isPress || !current || KeyTargets::IsInSight(*current))
        return false;
    KeyFocus::Set(current);
    return true;
}

Ref<Selectable> LatestFormerWithinReach()
{
    std::erase(former, nullptr);
    const auto latest =
        std::find_if(former.rbegin(), former.rend(), [](auto& widget) { return KeyTargets::IsWithinReach(*widget); });
    return latest == former.rend() ? nullptr : *latest;
}

// In a LoopList, the arrows first move the focus among the widgets of the middle cell. They turn the list only when no
// widget of the cell lies in that direction.
bool MoveInsideList(Vector2 direction, Ref<Selectable> start)
{
    const auto cell = start->GetNode()->FindAbove<LoopCellBase>();
    const Ref<Component> around = cell ? cell.As<Component>() : start->GetNode()->FindAbove<LoopListBase>();
    const Ref<Selectable> next = around ? KeyTargets::NextTowards(start, direction) : nullptr;
    if (!next || !next->IsWithin(*around->GetNode()))
        return false;
    KeyFocus::Set(next);
    return true;
}

// Scrolls the topmost ScrollView that shows no widget to press. The player is probably reading a text there.
bool ScrollText(Vector2 direction)
{
    auto widgets = KeyTargets::WithinReach();
    std::erase_if(widgets, [](const Ref<Selectable>& widget) { return !KeyTargets::IsInSight(*widget); });
    const auto views = FindEverywhere<ScrollView>();
    return std::any_of(views.rbegin(), views.rend(), [&](const Ref<ScrollView>& view) {
        const auto isInView = [&](const Ref<Selectable>& widget) { return widget->IsWithin(*view->GetNode()); };
        return KeyTargets::IsInSight(*view) && std::ranges::none_of(widgets, isInView)
               && view->ScrollTowards(direction);
    });
}

void Move(Vector2 direction, Ref<Selectable> start)
{
    const Ref<Selectable> next = start ? KeyTargets::NextTowards(start, direction) : nullptr;
    // Scrolls the list first, so that no text on the way to the next widget is skipped.
    for (const Ref<ScrollView>& view : start ? KeyTargets::ViewsAround(*start) : std::vector<Ref<ScrollView>>()) {
        const bool leadsInside = next && next->IsWithin(*view->GetNode());
        if (view->ScrollTowards(direction, leadsInside ? next->GetRect() : nullptr))
            return;
    }
    // If there is nothing to move to or to scroll, the focus returns to `start`. A popup may have taken the focus away
    // from it.
    if (next)
        KeyFocus::Set(next);
    else if (!ScrollText(direction))
        KeyFocus::Set(start ? start : KeyTargets::InTurnAfter(nullptr, false));
}

// While a server call blocks all input, a text field that has the focus still takes letters. So it must also take the
// keys that correct them, such as Backspace. Keys that would move the focus do nothing: no other widget can take the
// focus now, and the field must keep it to get the next letters.
bool AnswerWhileBlocked(KeyStroke stroke)
{
    const auto field = focused.As<TextField>();
    if (!field || !field->HasFocus() || !KeyTargets::WithinReach().empty())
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
bool Answer(KeyStroke stroke, Date previousFrame)
{
    if (AnswerWhileBlocked(stroke))
        return true;

    const Ref<Selectable> current = focused && KeyTargets::IsWithinReach(*focused) ? focused : nullptr;
    const bool isTyping = current && current.As<TextField>();
    const bool isNewEnter = stroke.key == Key::Enter && !stroke.isRepeat;
    // Remembers the time of each Enter, even if IsPressIgnored() is true for it, to notice when the next Enter follows
    // too quickly. An Enter in a text field presses no button, so it is not remembered.
    const bool followsTooQuickly = isNewEnter && !isTyping && RememberEnter(previousFrame);
    if (!isTyping && IsPressIgnored(stroke.key))
        return true;
    if (RevealBeforePress(stroke, current) || (current && current->OnKey(stroke)))
        return true;

    const Ref<Selectable> start = current ? current : LatestFormerWithinReach();
    const auto direction = DirectionOf(stroke.key);
    if (direction && start && MoveInsideList(*direction, start))
        return true;
    if (OfferToHandlers(stroke, start) || (isNewEnter && OfferToEnterTarget(stroke, followsTooQuickly)))
        return true;

    if (direction)
        Move(*direction, start);
    else if (stroke.key == Key::Tab)
        KeyFocus::Set(KeyTargets::InTurnAfter(start, stroke.shift));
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
    const Date previousFrame = std::exchange(thisFrame, Clock::UtcNow());
    // A copy, because TakeKey() removes strokes from the original.
    const std::vector strokes(Input::KeyStrokes().begin(), Input::KeyStrokes().end());
    if (!strokes.empty())
        ForgetFormerScreen();
    for (const KeyStroke stroke : strokes) {
        if (Answer(stroke, previousFrame))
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

// Runs after PointerDispatch, so that a touch ends the focus before the keys of the same frame are answered.
const FrameHook answering(FrameStep::Input, AnswerKeys, 1);
const Subscription touches = PointerDispatch::OnPress.Add(Owner::Program(), EndFocusByTouch);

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
    if (focused && focused != widget) {
        std::erase(former, focused);
        former.push_back(focused);
    }
    focused = widget;
    if (!widget)
        return;
    for (const Ref<ScrollView>& view : KeyTargets::ViewsAround(*widget))
        view->Reveal(*widget->GetRect());
}

} // namespace Engine
