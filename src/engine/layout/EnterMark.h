#pragma once

#include "engine/scene/Component.h"

namespace Engine {

// Marks the button that is meant by an Enter which nobody takes. The theme adds it to its pink ones by the attribute
// enter; those that pay take it off again.
class EnterMark : public Component {
public:
    // Takes no Enter that runs on from those before it, for somebody is to have read what this does.
    bool NeedsPause = false;
};

} // namespace Engine
