#include "live/result/score/LiveResultScoreButtonsView.h"

#include "engine/motion/Tween.h"
#include "framework/appbase/FadeModuleBase.h"

REGISTER_COMPONENT(LiveResultScoreButtonsView);

Task<> LiveResultScoreButtonsView::ShowAsync()
{
    _canvasGroup->SetInteractable(true);
    return Animate(this, Animated::Alpha(_canvasGroup), 1, FadeModuleBase::FadeTime);
}
