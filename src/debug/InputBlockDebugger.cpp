#include "engine/scene/Component.h"

// An empty component, which removes itself from its node when it wakes. It is registered so that layouts may name it.
class InputBlockDebugger : public Component {
    void OnWake() override { RemoveFromNode(); }
};

REGISTER_COMPONENT(InputBlockDebugger);
