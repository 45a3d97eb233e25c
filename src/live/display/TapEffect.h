#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Particles;
}

// A light effect at the judgement line. It starts when it is activated, and deactivates itself when its first particle
// system has ended. Effects for held notes do not end by themselves, so TapEffectManager deactivates them.
class TapEffect : public Component {
protected:
    void OnWake() override;
    void Update() override;

private:
    Ref<Particles> _particle;
};

// The light effect of a flick. The layout shows a flick to the left, and Setup() mirrors it for a flick to the right.
class SlideFlickEffect : public TapEffect {
public:
    void Setup(int direction);
};
