#pragma once

#include "engine/scene/Component.h"

namespace Orvel {

// Keeps its node alive when the scene that contains it is unloaded.
class DontDestroySetter : public Component {
protected:
    void OnWake() override;
};

} // namespace Orvel
