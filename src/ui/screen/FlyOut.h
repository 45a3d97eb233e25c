#pragma once

#include "engine/scene/Node.h"

// A panel that a button unfolds beside itself.
namespace FlyOut {

// While the panel is unfolded, the back key folds it.
void Toggle(Ref<Node> panel);

} // namespace FlyOut
