#pragma once

#include "engine/scene/Node.h"

// For a panel that appears beside the button that opens it.
namespace FlyOut {

// Opens or closes the panel. While it is open, the back key closes it.
void Toggle(Ref<Node> panel);

} // namespace FlyOut
