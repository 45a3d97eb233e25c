#pragma once

#include "engine/graphics/particles/Particles.h"
#include "engine/graphics/world/Sprite.h"
#include "live/input/InputManager.h"

// Draws the slider of a live and the lane that belongs to it. Both follow the position of the slider, and light up
// while a finger or an assist holds it.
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
    float _alpha = 0; // 0 while the slider is free, 1 while it is held, and in between while the look changes
};
