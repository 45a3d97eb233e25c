#pragma once

#include "engine/scene/Node.h"

// For a panel that a button opens beside itself.
namespace FlyOut {

// Opens or closes the panel. While it is open, the back key closes it.
void Toggle(Ref<Node> panel);

} // namespace FlyOut
