#pragma once

#include "engine/math/Vector3.h"
#include "engine/scene/Component.h"

// Spins its node steadily: one turn about `_direction` in `_duration` seconds.
class DORotator : public Component {
private:
    void OnStart() override;

    Setting<Vector3> _direction{this, "_direction", {0, 0, 1}};
    Setting<float> _duration{this, "_duration", 10};
};
