#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Marks the button that is meant by an Enter which nobody takes. The theme adds it to its pink ones by the attribute
// enter; those that pay take it off again.
class EnterMark : public Component {};

} // namespace Engine
