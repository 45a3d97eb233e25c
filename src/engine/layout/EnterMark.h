#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Marks the button that is meant by an Enter which nobody takes. The theme adds it to its pink ones by the attribute
// enter; those that pay take it off again.
class EnterMark : public Component {
public:
    // How many more Enters it lets pass that run on from those before them, for somebody is to have read what this
    // does. Whoever still taps then means it.
    int Patience = 0;
};

} // namespace Engine
