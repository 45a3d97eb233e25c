#include "live/display/TapEffect.h"

#include "engine/canvas/Rect.h"
#include "engine/graphics/particles/Particles.h"

REGISTER_COMPONENT(TapEffect);
REGISTER_COMPONENT(SlideFlickEffect, TapEffect);

void TapEffect::OnWake()
{
    _particle = GetNode()->Find<Particles>();
}

void TapEffect::Update()
{
    if (!_particle || !_particle->IsAlive())
        SetActive(false);
}

void SlideFlickEffect::Setup(int direction)
{
    GetRect()->SetScale({direction > 0 ? -1.0f : 1.0f, 1, 1});
}
