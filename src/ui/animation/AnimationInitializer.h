#pragma once

#include "engine/scene/Component.h"

// Shows the first frame of the default clip on its node, even when the clip does not play automatically.
class AnimationInitializer : public Component {
private:
    void OnStart() override;
};
