#pragma once

#include "engine/math/Vector2.h"

namespace Engine {

// What a finger or the mouse does to an element. Points are screen pixels from bottom left.
struct PointerEvent {
    int pointerId = 0; // 0 is the first finger, -1 the mouse while its button is up
    Vector2 position;
    Vector2 movement; // since the last frame
    Vector2 pressPosition;
    Vector2 scroll; // notches of the wheel, along one axis
    bool beginsScroll = false;
    bool dragging = false;
    // No other finger had hold of anything when it went down: a thumb may rest where there is nothing to press.
    bool isFirstFinger = true;
};

// An event goes to the topmost element that catches touches, and from there up to the nearest node with an enabled
// component that implements its interface.

// Who took the down gets the up.
class IPressHandler {
public:
    virtual void OnPointerDown(const PointerEvent&) {}
    virtual void OnPointerUp(const PointerEvent&) {}
    // After the up, when that was on the same element and nothing was dragged.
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
    // Whether it runs too fast for anybody to aim at what lies on it. A finger that goes down then presses nothing.
    virtual bool IsRunning() const { return false; }
    // A finger has gone down that would drag this element, if it moves.
    virtual void OnPrepareDrag(const PointerEvent&) {}
    // Asked when the finger has moved far enough. Who declines leaves the drag to a handler further up, if one wants
    // it.
    virtual bool WantsDrag(Vector2 direction) const { return true; }
    virtual void OnBeginDrag(const PointerEvent&) {}
    virtual void OnDrag(const PointerEvent&) {}
    virtual void OnEndDrag(const PointerEvent&) {}

protected:
    ~IDragHandler() = default;
};

class IScrollHandler {
public:
    // Who declines leaves the wheel to a handler further up, if one wants it.
    virtual bool WantsScroll(Vector2 direction) const { return true; }
    virtual void OnScroll(const PointerEvent&) = 0;

protected:
    ~IScrollHandler() = default;
};

} // namespace Engine
