#include "features/story/player/ADVAutoIndicatorAnimation.h"

#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(ADVAutoIndicatorAnimation);

void ADVAutoIndicatorAnimation::OnStart()
{
    const Ref<CanvasGroup> group = GetNode()->GetOrAdd<CanvasGroup>();
    Animate(this, Animated::Alpha(group), 0, _fadeDuration,
            {.ease = *_easeType, .loops = TweenOptions::Endless, .swing = true})
        .Forget();
}
