#include "ui/scrolling/ScrollRectExtensions.h"

#include "core/Numbers.h"
#include "engine/canvas/Rect.h"

Tween ScrollRectExtensions::VerticallyScrollTo(Ref<ScrollView> scrollView, Ref<Rect> target, float scrollTime,
                                               ScrollRectFocusType focusType, Ease ease)
{
    const float viewportHeight = scrollView->Viewport()->Height();
    const float travel = scrollView->Content()->Height() - viewportHeight;
    if (travel <= 0)
        return {};

    const float focus = focusType == ScrollRectFocusType::Top ? 0 : focusType == ScrollRectFocusType::Center ? 0.5f : 1;
    const float top = std::abs(target->Position().y) - target->Pivot().y;
    const float end = Clamp01(1 - (top + focus * (target->Height() - viewportHeight)) / travel);

    scrollView->StopMovement();
    const auto position = Animated::From(scrollView->VerticalPosition(),
                                         [scrollView](float value) { scrollView->SetVerticalPosition(value); });
    return Animate(scrollView.Get(), position, end, scrollTime, {.ease = ease});
}
