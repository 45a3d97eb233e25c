#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Marks the button that the Enter key presses when nothing else uses the key. The theme marks its main buttons, the
// pink ones, by enter="yes". Layouts remove the mark from buttons that cost something, by enter="no".
class EnterMark : public Component {
public:
    // A player who skips through a show by pressing Enter quickly would also press this button, before reading what it
    // does. So the button ignores that many quick presses.
    int EntersToIgnore = 0;
};

} // namespace Engine
