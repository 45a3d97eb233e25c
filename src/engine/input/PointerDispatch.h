#pragma once

#include "engine/scene/Node.h"
#include "engine/streams/Event.h"

// Turns each frame's touches into the pointer events of PointerEvent.h.
namespace Engine::PointerDispatch {

// Raised when a finger goes down, with the element under the finger, or null if there is none. The element itself
// receives its event later.
extern Event<Ref<Node>> OnPress;

// How many screen pixels a finger must move before its press becomes a drag.
float DragThreshold();

// Ends the presses of all fingers that are down, without a click. For fingers that turn out to make a gesture together,
// such as a pinch.
void DropPresses();

} // namespace Engine::PointerDispatch
