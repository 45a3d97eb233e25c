#include "engine/input/PointerDispatch.h"

#include "core/Log.h"
#include "engine/app/Frame.h"
#include "engine/app/Screen.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/input/PointerEvent.h"

namespace Engine {

constinit Event<Ref<Node>> PointerDispatch::OnPress; // ready before the global objects that listen to it

// The threshold grows with the display's dots per inch, but never falls below 10 pixels: even on a coarse display, a
// mouse moves by several pixels during a click.
float PointerDispatch::DragThreshold()
{
    constexpr float Pixels = 10;
    constexpr float AtDotsPerInch = 160;
    return Pixels * std::max(1.0f, Screen::DotsPerInch() / AtDotsPerInch);
}

namespace {

constexpr int HoveringMouse = -1;

template <class Handler> Ref<Node> NodeOf(Ref<Handler> handler)
{
    const auto component = handler.template As<Component>();
    return component ? component->GetNode() : nullptr;
}

template <class Handler>
void Send(Ref<Node> node, void (Handler::*method)(const PointerEvent&), const PointerEvent& event)
{
    if (!node)
        return;
    for (const Ref<Handler>& handler : node->GetAll<Handler>())
        if (handler && handler.template As<Component>()->IsActiveAndEnabled())
            RunGuarded([&] { (*handler.*method)(event); });
}

// Returns how many pixels a finger may move and still tap, as long as no element wants to be dragged in that direction.
// A thumb rolls a little as it taps.
float RoomToTap()
{
    return 2 * PointerDispatch::DragThreshold();
}

// Returns the nearest node, from the element upwards, whose handler accepts a drag or scroll in this direction; null
// when there is none. So a vertical list inside a horizontal one leaves sideways swipes to the outer list.
template <class Handler> Ref<Node> NearestThat(bool (Handler::*wants)(Vector2) const, Ref<Node> element, Vector2 way)
{
    for (auto handler = HandlerFrom<Handler>(element); handler;
         handler = HandlerFrom<Handler>(NodeOf(handler)->Parent()))
        if ((*handler.*wants)(way))
            return NodeOf(handler);
    return nullptr;
}

Ref<Node> DragTarget(Ref<Node> element, Vector2 way)
{
    const Ref<Node> target = NearestThat(&IDragHandler::WantsDrag, element, way);
    return target || way.Length() < RoomToTap() ? target : NodeOf(HandlerFrom<IDragHandler>(element));
}

Ref<Node> ScrollTarget(Ref<Node> element, Vector2 way)
{
    const Ref<Node> target = NearestThat(&IScrollHandler::WantsScroll, element, way);
    return target ? target : NodeOf(HandlerFrom<IScrollHandler>(element));
}

// Follows one finger from the moment it goes down until it is lifted. The mouse counts as a finger while its button is
// pressed. While the button is up, another PointerTrack follows the mouse.
class PointerTrack {
public:
    explicit PointerTrack(int id) { _event.pointerId = id; }

    void Follow(const Touch& touch)
    {
        if (touch.phase == TouchPhase::Began) {
            _event.pressPosition = touch.position;
            _event.isFirstFinger = !IsFirstFingerBusy();
        }
        const bool taps = !_event.dragging && Distance(touch.position, _event.pressPosition) < RoomToTap();
        const Ref<Node> element = MoveTo(touch.position, touch.movement, taps ? _event.pressPosition : touch.position);
        if (touch.phase == TouchPhase::Began)
            Press(element);
        else
            Drag();
        if (touch.IsOver())
            Release(touch.phase == TouchPhase::Ended ? element : nullptr);
    }

    Ref<Node> MoveTo(Vector2 position, Vector2 movement, Vector2 aim)
    {
        _event.position = position;
        _event.movement = movement;
        const Ref<Node> element = ElementAt(aim);
        HoverOver(NodeOf(HandlerFrom<IHoverHandler>(element)));
        return element;
    }

    void HoverOver(Ref<Node> node)
    {
        if (node == _hovered)
            return;
        Send(std::exchange(_hovered, node), &IHoverHandler::OnPointerExit, _event);
        Send(_hovered, &IHoverHandler::OnPointerEnter, _event);
    }

    // All notches of one swipe on a trackpad, or of one quick turn of the wheel, go to the element over which the mouse
    // was at the beginning. While the mouse is not over this element, for example because a popup has covered it, the
    // notches are ignored.
    void Scroll(Ref<Node> element, const WheelTurn& wheel)
    {
        PointerEvent event = _event;
        event.scroll = wheel.notches;
        event.beginsScroll = wheel.begins || !_hasScrolled;
        if (event.beginsScroll) {
            _scrolled = ScrollTarget(element, wheel.notches);
            _hasScrolled = _scrolled != nullptr;
        }
        if (_scrolled && element && element->IsWithin(*_scrolled))
            Send(_scrolled, &IScrollHandler::OnScroll, event);
    }

    void DropPress()
    {
        PointerEvent event = _event;
        event.dragging = true; // otherwise some handlers would treat this as a tap
        Send(std::exchange(_pressed, nullptr), &IPressHandler::OnPointerUp, event);
    }

private:
    static bool IsFirstFingerBusy();

    void Press(Ref<Node> element)
    {
        _touched = element;
        PointerDispatch::OnPress.Invoke(element);
        const auto draggable = HandlerFrom<IDragHandler>(element);
        if (!draggable || !draggable->IsMovingFast())
            _pressed = NodeOf(HandlerFrom<IPressHandler>(element));
        Send(_pressed, &IPressHandler::OnPointerDown, _event);
        Send(NodeOf(draggable), &IDragHandler::OnPrepareDrag, _event);
    }

    void Drag()
    {
        const Vector2 way = _event.position - _event.pressPosition;
        if (!_event.dragging && way.Length() >= PointerDispatch::DragThreshold())
            BeginDrag(DragTarget(_touched, way));
        if (_event.movement != Vector2{})
            Send(_dragged, &IDragHandler::OnDrag, _event);
    }

    // When `target` is null, no drag begins yet, and the press goes on: a finger may move about on its button and still
    // click it.
    void BeginDrag(Ref<Node> target)
    {
        if (!target)
            return;
        _event.dragging = true;
        _dragged = target;
        if (_pressed != target)
            Send(std::exchange(_pressed, nullptr), &IPressHandler::OnPointerUp, _event);
        Send(_dragged, &IDragHandler::OnBeginDrag, _event);
    }

    void Release(Ref<Node> element)
    {
        const bool isClick = !_event.dragging && element && NodeOf(HandlerFrom<IPressHandler>(element)) == _pressed;
        // Without an element, the touch was cancelled, or the finger was lifted where there is nothing to touch.
        // OnPointerExit is then sent before OnPointerUp, so that no handler treats this as a click.
        if (!element)
            HoverOver(nullptr);
        Send(_pressed, &IPressHandler::OnPointerUp, _event);
        if (isClick)
            Send(_pressed, &IPressHandler::OnPointerClick, _event);
        Send(_dragged, &IDragHandler::OnEndDrag, _event);
        HoverOver(nullptr);
    }

    PointerEvent _event;
    Ref<Node> _touched;
    Ref<Node> _pressed;
    Ref<Node> _dragged;
    Ref<Node> _hovered;
    Ref<Node> _scrolled;
    bool _hasScrolled = false;
};

std::map<int, PointerTrack> fingers;
PointerTrack mouse(HoveringMouse);

bool PointerTrack::IsFirstFingerBusy()
{
    return std::ranges::any_of(fingers, [](const auto& finger) {
        const PointerTrack& track = finger.second;
        const auto pressed = HandlerFrom<IPressHandler>(track._pressed);
        return track._event.isFirstFinger && pressed && pressed->ReactsToOneFinger();
    });
}

void Dispatch()
{
    const auto mousePosition = Input::MousePosition();
    if (!Input::Touches().empty())
        mouse.HoverOver(nullptr);
    else if (mousePosition) {
        const Ref<Node> element = mouse.MoveTo(*mousePosition, {}, *mousePosition);
        if (const WheelTurn wheel = Input::Wheel(); wheel.notches != Vector2{})
            mouse.Scroll(element, wheel);
    }

    for (const Touch& touch : Input::Touches()) {
        if (touch.key != Key::None)
            continue;
        fingers.try_emplace(touch.id, touch.id).first->second.Follow(touch);
        if (touch.IsOver())
            fingers.erase(touch.id);
    }
}

const FrameHook dispatching(FrameStep::Input, Dispatch);

} // namespace

void PointerDispatch::DropPresses()
{
    for (auto& [id, finger] : fingers)
        finger.DropPress();
}

} // namespace Engine
