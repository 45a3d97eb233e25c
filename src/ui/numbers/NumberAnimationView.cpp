#include "ui/numbers/NumberAnimationView.h"

#include "engine/motion/ClipPlayer.h"

REGISTER_COMPONENT(NumberAnimationView, NumberTextureView);

void NumberAnimationView::Play()
{
    _animation->Play();
}
