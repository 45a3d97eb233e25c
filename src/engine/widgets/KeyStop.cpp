#include "engine/widgets/Selectable.h"

namespace Engine {

// A place for the focus that answers no key: Enter goes on to the list around it, or to the main button.
class KeyStop : public Selectable {
public:
    bool OnKey(KeyStroke) override { return false; }
};

REGISTER_COMPONENT(KeyStop, Selectable);

} // namespace Engine
