#pragma once

#include "engine/input/PointerEvent.h"
#include "engine/streams/Event.h"

// Reports the exact moments at which a finger goes down on its node and is lifted again. The node must catch touches.
class PressTrigger : public Component, public IPressHandler {
public:
    Event<> OnDown;
    Event<> OnUp;

    void OnPointerDown(const PointerEvent&) override { OnDown.Invoke(); }
    void OnPointerUp(const PointerEvent&) override { OnUp.Invoke(); }
};
