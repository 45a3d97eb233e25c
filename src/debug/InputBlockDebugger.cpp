#include "engine/scene/Component.h"

// Sits in layouts for whoever wants to watch their input blocks. Switched off, it takes itself away at once.
class InputBlockDebugger : public Component {
    void OnWake() override { RemoveFromNode(); }
};

REGISTER_COMPONENT(InputBlockDebugger);
