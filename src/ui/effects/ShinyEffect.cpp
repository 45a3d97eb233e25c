#include "ui/effects/ShinyEffect.h"

#include "engine/app/Clock.h"

REGISTER_COMPONENT(ShinyEffect);

void ShinyEffect::Update()
{
    _time += Clock::Delta();
    Place();
}

// Moves the streak across the rectangle by shifting its texture. Where the shifted texture does not reach, the renderer
// repeats the pixels at the texture's left or right edge. These are transparent, so only the streak is visible.
void ShinyEffect::Place()
{
    const float progress = std::fmod(std::max(0.f, _time), _duration + _pause) / _duration;
    const float shift = 1 - 2 * std::min(progress, 1.f);
    _streak->SetUv({shift, 0, 1, 1});
}
