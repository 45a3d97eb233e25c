#pragma once

#include "engine/scene/Node.h"

// Opens and closes a panel that appears beside its button.
namespace FlyOut {

// Opens or closes the panel. While it is open, the back key closes it.
void Toggle(Ref<Node> panel);

} // namespace FlyOut
