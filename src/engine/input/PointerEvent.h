#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// What a finger or the mouse does to an element. Points are screen pixels from bottom left.
struct PointerEvent {
    int pointerId = 0; // the Touch::id of a finger or of the pressed mouse; -1 for the mouse while its button is up
    Vector2 position;
    Vector2 movement; // since the last frame
    Vector2 pressPosition;
    Vector2 scroll; // notches of the wheel, as in WheelTurn; x or y is always 0
    bool beginsScroll = false;
    bool dragging = false;
    // False if another finger was already pressing a button, or another element whose ReactsToOneFinger() returns true
    // (see below), when this finger went down. Such elements then ignore this finger.
    bool isFirstFinger = true;
};

// Components implement these interfaces to receive what a finger or the mouse does. Of the elements that catch touches,
// the topmost one under the finger or mouse gets the event. If it has no enabled component with the event's interface,
// the nearest ancestor that has such a component gets the event.

// The node that received OnPointerDown also receives OnPointerUp, wherever the finger is lifted.
class IPressHandler {
public:
    // True for elements such as the game's buttons: while a finger presses one of them, all of them ignore other
    // fingers. False for large areas behind the buttons, such as the background of a popup, where a thumb may rest.
    virtual bool ReactsToOneFinger() const { return false; }
    virtual void OnPointerDown(const PointerEvent&) {}
    virtual void OnPointerUp(const PointerEvent&) {}
    // Follows OnPointerUp when the finger was lifted on the same element and has dragged nothing.
    virtual void OnPointerClick(const PointerEvent&) {}

protected:
    ~IPressHandler() = default;
};

class IHoverHandler {
public:
    virtual void OnPointerEnter(const PointerEvent&) {}
    virtual void OnPointerExit(const PointerEvent&) {}

protected:
    ~IHoverHandler() = default;
};

class IDragHandler {
public:
    // Whether the element moves too fast for the player to aim at anything on it. As long as this is true, a finger
    // that goes down presses nothing.
    virtual bool IsMovingFast() const { return false; }
    // Called when a finger has gone down on this element, which the finger may begin to drag later.
    virtual void OnPrepareDrag(const PointerEvent&) {}
    // Whether the element accepts a drag in this direction. Called as soon as the finger has moved far enough for a
    // drag. When this returns false, the handlers above this one in the tree are asked. If all of them return false,
    // the handler that was asked first gets the drag when the finger has moved twice as far.
    virtual bool WantsDrag(Vector2 direction) const { return true; }
    virtual void OnBeginDrag(const PointerEvent&) {}
    virtual void OnDrag(const PointerEvent&) {}
    virtual void OnEndDrag(const PointerEvent&) {}

protected:
    ~IDragHandler() = default;
};

class IScrollHandler {
public:
    // Whether the element accepts a turn of the wheel in this direction. When this returns false, the handlers above
    // this one in the tree are asked. If all of them return false, OnScroll() is called on the handler that was asked
    // first.
    virtual bool WantsScroll(Vector2 direction) const { return true; }
    virtual void OnScroll(const PointerEvent&) = 0;

protected:
    ~IScrollHandler() = default;
};

} // namespace Engine
