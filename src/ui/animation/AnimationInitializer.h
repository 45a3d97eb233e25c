#pragma once

#include "engine/scene/Component.h"

// Shows the first pose of its node's default clip from the start, also when that does not play by itself.
class AnimationInitializer : public Component {
private:
    void OnStart() override;
};
