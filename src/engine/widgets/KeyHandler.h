#pragma once

#include "engine/input/Key.h"

namespace Engine {

// A key goes to the focused widget and up from there, then to whatever else a finger could reach, until one answers.
// Arrows reach those others only while nothing has the focus.
class IKeyHandler {
public:
    // True when the key was answered.
    virtual bool OnKey(KeyStroke stroke) = 0;

protected:
    ~IKeyHandler() = default;
};

} // namespace Engine
