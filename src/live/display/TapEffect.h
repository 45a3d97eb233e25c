#pragma once

#include "engine/scene/Component.h"

namespace Engine {
class Particles;
}

// A light at the judgement line. It plays when it is activated, and deactivates itself when its first particle system
// has died, which for that of a held note is never.
class TapEffect : public Component {
protected:
    void OnWake() override;
    void Update() override;

private:
    Ref<Particles> _particle;
};

// The light of a flick, drawn as one to the left.
class SlideFlickEffect : public TapEffect {
public:
    void Setup(int direction);
};
