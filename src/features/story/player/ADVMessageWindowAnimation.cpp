#include "features/story/player/ADVMessageWindowAnimation.h"

#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(ADVMessageWindowAnimation);

void ADVMessageWindowAnimation::OnWake()
{
    GetRect()->SetScale({0, 0, 0});
    Animate(this, Animated::Scale(this), 1, _animationTime, {.ease = Ease::OutBack}).Forget();
}
