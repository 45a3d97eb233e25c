#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/streams/Event.h"

namespace Engine {

// Shows which part of a list is in view. The player can drag the bar to scroll the list. The bar is vertical if its
// node is taller than wide.
class ScrollBar : public TouchArea, public IPressHandler, public IDragHandler {
public:
    // Raised when the player has moved the bar, with its new position: 0 at the left or lower end, 1 at the other end.
    Event<float> OnDragged;

    // `visibleShare` is the share of the content that is in view. At 1 and above, the bar hides.
    void Show(float position, float visibleShare);

    void OnPointerDown(const PointerEvent& event) override;
    void OnPointerClick(const PointerEvent& event) override;
    bool WantsDrag(Vector2) const override { return _isHeld; }
    void OnDrag(const PointerEvent& event) override;

private:
    int Axis() const;
    float FractionAt(Vector2 screenPoint) const;

    Wired<Rect> _handle{this, "handle"};
    Setting<float> _shortestHandle{this, "shortestHandle", 56};

    bool _isHeld = false;
    float _grip = 0; // from the handle's lower end to the finger, as a fraction of the track
};

} // namespace Engine
