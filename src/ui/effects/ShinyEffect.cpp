#include "ui/effects/ShinyEffect.h"

#include "engine/app/Clock.h"

REGISTER_COMPONENT(ShinyEffect);

void ShinyEffect::Update()
{
    _time += Clock::Delta();
    Place();
}

// Moves the streak across the rectangle by shifting its texture. Beyond the texture, its transparent left and right
// edges are repeated, so the rest of the rectangle stays empty.
void ShinyEffect::Place()
{
    const float progress = std::fmod(std::max(0.f, _time), _duration + _pause) / _duration;
    const float shift = 1 - 2 * std::min(progress, 1.f);
    _streak->SetUv({shift, 0, 1, 1});
}
