#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Particles;
}

// A light effect at the judgement line. It starts when it is activated, and deactivates itself when its first particle
// system has ended. The particle system of a held note never ends, so that effect has to be deactivated from outside.
class TapEffect : public Component {
protected:
    void OnWake() override;
    void Update() override;

private:
    Ref<Particles> _particle;
};

// The light effect of a flick. It is drawn for a flick to the left, and mirrored for one to the right.
class SlideFlickEffect : public TapEffect {
public:
    void Setup(int direction);
};
