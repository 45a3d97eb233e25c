#pragma once

#include "engine/scene/Component.h"

namespace Orvel {

// Lets its node outlive the scene that brought it.
class DontDestroySetter : public Component {
protected:
    void OnWake() override;
};

} // namespace Orvel
