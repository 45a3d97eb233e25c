#pragma once

#include "engine/scene/Component.h"

// Lets a message window pop in when it is made.
class ADVMessageWindowAnimation : public Component {
protected:
    void OnWake() override;

private:
    Setting<float> _animationTime{this, "_animationTime", 0};
};
