#include "live/result/exp/LiveResultExpSlideInPanelBase.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/motion/Tween.h"

REGISTER_COMPONENT(LiveResultExpSlideInPanelBase);

void LiveResultExpSlideInPanelBase::OnWake()
{
    // Far enough to be off the screen even on the widest phones.
    constexpr float OutOfSight = 2400;
    _body->SetX(OutOfSight);
}

Task<> LiveResultExpSlideInPanelBase::SlideInAsync()
{
    if (_scrollRect)
        ScrollToAsync().Forget();
    SoundPlayer::SE().Play(OutgameSE::Scroll);
    return Animate(this, Animated::X(_body), 0, SlideInSeconds, {.ease = Ease::OutCubic});
}

Task<> LiveResultExpSlideInPanelBase::ScrollToAsync()
{
    constexpr float SharePerFrame = 0.2f;
    const Ref<Rect> content = _scrollRect->Content();
    const float lowerEdge = content->FromWorld(GetRect()->WorldCorners()[0]).y;
    const float target = content->Bounds().Top() - lowerEdge - _scrollRect->GetRect()->Height();
    while (target - content->Position().y > 1) {
        content->SetY(std::lerp(content->Position().y, target, SharePerFrame));
        co_await NextFrame();
    }
}
