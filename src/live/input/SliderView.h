#pragma once

#include "engine/graphics/particles/Particles.h"
#include "engine/graphics/world/Sprite.h"
#include "live/input/InputManager.h"

// The slider of a live and its lane: they follow the player's slider, and light up while it is held.
class SliderView : public Component {
protected:
    void Update() override;

private:
    Wired<InputManager> _inputManager{this, "_inputManager"};
    Wired<Sprite> _lane{this, "lane"};
    Setting<Color> _normalLaneColor{this, "normalLaneColor"};
    Setting<Color> _holdingLaneColor{this, "holdingLaneColor"};
    Wired<Sprite[]> _sliderPinks{this, "sliderPinks"};
    Wired<Particles> _sliderParticle{this, "sliderParticle"};
    float _alpha = 0; // How far the held look has come.
};
