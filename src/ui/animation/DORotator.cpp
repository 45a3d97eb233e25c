#include "ui/animation/DORotator.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(DORotator);

void DORotator::OnStart()
{
    Animate(this, Animated::Angles(this), GetRect()->Angles() + *_direction * 360, _duration,
            {.ease = Ease::Linear, .loops = TweenOptions::Endless});
}
