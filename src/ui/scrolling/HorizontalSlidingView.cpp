#include "ui/scrolling/HorizontalSlidingView.h"

#include "engine/motion/Sequence.h"

REGISTER_COMPONENT(HorizontalSlidingCell);

namespace {

constexpr float SlideDistance = 500;
constexpr float SlideInSeconds = 0.3f;
constexpr float SlideOutSeconds = 0.2f;

Task<> CatchCancelAsync(Task<> task)
{
    co_await CatchCancel(task);
}

} // namespace

Task<> HorizontalSlidingCell::AnimateAsync(float fadeInDelaySecond, CancelToken token)
{
    _baseRect->SetX(SlideDistance);
    co_await Sequence()
        .Wait(fadeInDelaySecond)
        .Append(Animated::X(_baseRect), 0, SlideInSeconds, {.ease = Ease::OutCubic})
        .Join(Animated::Alpha(_canvasGroup), 1, SlideInSeconds)
        .Play(this, {.token = token, .onCancel = OnCancel::Complete});

    const auto stay = co_await Outcome(CatchCancelAsync(WaitStandbyAnimationAsync(token)));

    co_await Sequence()
        .Append(Animated::X(_baseRect), SlideDistance, SlideOutSeconds, {.ease = Ease::InCubic})
        .Join(Animated::Alpha(_canvasGroup), 0, SlideOutSeconds)
        .Play(this);
    if (!stay)
        stay.Rethrow();
}
