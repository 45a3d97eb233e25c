#include "engine/widgets/Selectable.h"

namespace Engine {

// A widget that can have the focus but handles no keys. So an Enter goes on to the list around it, or to the main
// button.
class KeyStop : public Selectable {
public:
    bool OnKey(KeyStroke) override { return false; }
};

REGISTER_COMPONENT(KeyStop, Selectable);

} // namespace Engine
