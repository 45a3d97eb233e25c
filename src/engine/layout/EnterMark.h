#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Marks the button that the Enter key presses when nothing else uses the key. The theme gives this mark to its main
// buttons, the pink ones, by enter="yes". Layouts take it away from buttons that cost something, by enter="no".
class EnterMark : public Component {
public:
    // How many more Enters this button ignores while they follow each other quickly. A player who skips through a show
    // with Enter would otherwise press the button before reading what it does. An Enter after that many is taken as
    // meant.
    int EntersToIgnore = 0;
};

} // namespace Engine
