#pragma once

#include "engine/motion/Ease.h"
#include "engine/scene/Component.h"

// Lets the indicator of auto mode blink.
class ADVAutoIndicatorAnimation : public Component {
protected:
    void OnStart() override;

private:
    Setting<float> _fadeDuration{this, "_fadeDuration", 0.5f};
    Setting<Ease> _easeType{this, "_easeType", Ease::Unset};
};
