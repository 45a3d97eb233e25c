#pragma once

#include "engine/input/Key.h"

namespace Engine {

// Handles keys. A key is offered to one component after another, until one of them returns true:
// - first the focused widget
// - then the handlers above it in the tree
// - then all other handlers that a finger could reach; they get no arrow keys while a widget has the focus
//
// Widgets (Selectable) are also handlers, but get keys only while they have the focus. The exception is Enter, see
// KeyFocus.
class IKeyHandler {
public:
    virtual bool OnKey(KeyStroke stroke) = 0;

protected:
    ~IKeyHandler() = default;
};

} // namespace Engine
