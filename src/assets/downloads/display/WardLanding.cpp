#include "assets/downloads/display/WardLanding.h"

#include "engine/graphics/Image.h"
#include "engine/layout/Theme.h"
#include "engine/motion/Tween.h"
#include "engine/text/Label.h"

REGISTER_COMPONENT(WardLanding);

void WardLanding::LightUp()
{
    constexpr float Seconds = 0.45f;
    constexpr float GlowAlpha = 0.55f;
    Animate(this, Animated::ColorOf(_house), Color(), Seconds, {.timeBase = TimeBase::Real});
    Animate(this, Animated::ColorOf(_plate), Theme::ColorOf("text"), Seconds, {.timeBase = TimeBase::Real});
    Animate(this, Animated::Alpha(_glow), GlowAlpha, Seconds, {.ease = Ease::OutBack, .timeBase = TimeBase::Real});
}
