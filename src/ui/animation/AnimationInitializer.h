#pragma once

#include "engine/scene/Component.h"

// Shows the first frame of its node's default clip from the start, even when the clip does not play automatically.
class AnimationInitializer : public Component {
private:
    void OnStart() override;
};
