#pragma once

#include "engine/scene/Node.h"
#include "engine/streams/Event.h"

// Turns each frame's touches into the pointer events of PointerEvent.h.
namespace Engine::PointerDispatch {

// Before the element hears of it: a finger has gone down on this element, or on none.
extern Event<Ref<Node>> OnPress;

// How many pixels a finger must move for a drag.
float DragThreshold();

// The fingers that are down have turned out to make one gesture, and press nothing.
void DropPresses();

} // namespace Engine::PointerDispatch
