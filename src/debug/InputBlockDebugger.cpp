#include "engine/scene/Component.h"

// A placeholder without any function. A layout may contain it: it removes itself from its node when it wakes.
class InputBlockDebugger : public Component {
    void OnWake() override { RemoveFromNode(); }
};

REGISTER_COMPONENT(InputBlockDebugger);
