#pragma once

#include "engine/input/Key.h"

namespace Engine {

// Handles keys. A key is offered to the focused widget, to the handlers above it in the tree, and then to every other
// handler that a finger could reach, until one of them returns true. While a widget has the focus, the arrows are not
// offered to those other handlers. Widgets (Selectable) are skipped unless they have the focus; only Enter may press
// one of them, see KeyFocus.
class IKeyHandler {
public:
    virtual bool OnKey(KeyStroke stroke) = 0;

protected:
    ~IKeyHandler() = default;
};

} // namespace Engine
