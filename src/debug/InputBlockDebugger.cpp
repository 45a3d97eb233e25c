#include "engine/scene/Component.h"

// Shows nothing, and takes itself away from whatever layout names it.
class InputBlockDebugger : public Component {
    void OnWake() override { RemoveFromNode(); }
};

REGISTER_COMPONENT(InputBlockDebugger);
