#include "engine/scene/Component.h"

// Does nothing. It exists so that a layout may name it, and then removes itself from its node.
class InputBlockDebugger : public Component {
    void OnWake() override { RemoveFromNode(); }
};

REGISTER_COMPONENT(InputBlockDebugger);
