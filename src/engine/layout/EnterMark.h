#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Marks the button that the Enter key presses when nothing else uses the key. The theme marks its main buttons, the
// pink ones, by enter="yes". Layouts remove the mark from buttons that cost something, by enter="no".
class EnterMark : public Component {
public:
    // How many quick presses of Enter the button ignores. Without this, players who skip an animation by pressing Enter
    // quickly would also press this button, before they can read what it does.
    int EntersToIgnore = 0;
};

} // namespace Engine
