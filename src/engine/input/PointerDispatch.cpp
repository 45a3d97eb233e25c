#include "engine/input/PointerDispatch.h"

#include "core/Log.h"
#include "engine/app/Frame.h"
#include "engine/app/Screen.h"
#include "engine/input/Input.h"
#include "engine/input/Picking.h"
#include "engine/input/PointerEvent.h"

namespace Engine {

Event<Ref<Node>> PointerDispatch::OnPress;

// On a display with few dots to the inch, a mouse still moves by several while it clicks.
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

// Every enabled component of the node that has the interface hears the event.
template <class Handler>
void Send(Ref<Node> node, void (Handler::*method)(const PointerEvent&), const PointerEvent& event)
{
    if (!node)
        return;
    for (const Ref<Handler>& handler : node->GetAll<Handler>())
        if (handler && handler.template As<Component>()->IsActiveAndEnabled())
            RunGuarded([&] { (*handler.*method)(event); });
}

// How far a thumb may roll and lift aside while it taps, where nothing follows it.
float RoomToTap()
{
    return 2 * PointerDispatch::DragThreshold();
}

// A list that runs one way, inside one that runs the other, leaves it the drags that go its way.
Ref<Node> DragTarget(Ref<Node> element, Vector2 way)
{
    const auto nearest = HandlerFrom<IDragHandler>(element);
    for (auto handler = nearest; handler; handler = HandlerFrom<IDragHandler>(NodeOf(handler)->Parent()))
        if (handler->WantsDrag(way))
            return NodeOf(handler);
    return way.Length() < RoomToTap() ? nullptr : NodeOf(nearest);
}

// One finger from its down to its up, or the mouse while its button is up.
class PointerTrack {
public:
    explicit PointerTrack(int id) { _event.pointerId = id; }

    void Follow(const Touch& touch)
    {
        if (touch.phase == TouchPhase::Began)
            _event.pressPosition = touch.position;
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

    void Scroll(Ref<Node> element, Vector2 notches)
    {
        PointerEvent event = _event;
        event.scroll = notches;
        Send(NodeOf(HandlerFrom<IScrollHandler>(element)), &IScrollHandler::OnScroll, event);
    }

    void DropPress()
    {
        PointerEvent event = _event;
        event.dragging = true; // or the up would count as a tap
        Send(std::exchange(_pressed, nullptr), &IPressHandler::OnPointerUp, event);
    }

private:
    void Press(Ref<Node> element)
    {
        _touched = element;
        PointerDispatch::OnPress.Invoke(element);
        const auto draggable = HandlerFrom<IDragHandler>(element);
        if (!draggable || !draggable->IsRunning())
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

    // Where nothing can be dragged, a finger may wander on its button and still click it.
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
        if (!element) // cancelled, or lifted beside everything: nobody may take the up for a click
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
};

std::map<int, PointerTrack> fingers;
PointerTrack mouse(HoveringMouse);

void Dispatch()
{
    const auto mousePosition = Input::MousePosition();
    if (!Input::Touches().empty())
        mouse.HoverOver(nullptr);
    else if (mousePosition) {
        const Ref<Node> element = mouse.MoveTo(*mousePosition, {}, *mousePosition);
        if (Input::Wheel() != Vector2{})
            mouse.Scroll(element, Input::Wheel());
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
