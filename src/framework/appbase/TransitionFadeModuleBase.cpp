#include "framework/appbase/TransitionFadeModuleBase.h"

#include "engine/canvas/Rect.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "ui/effects/TransitionEffect.h"

namespace {

constexpr float TransitTime = 0.3f;
constexpr float EmblemTilt = 15;

} // namespace

REGISTER_COMPONENT(TransitionFadeModuleBase, FadeModuleBase);

Task<> TransitionFadeModuleBase::FinishOpenAsync()
{
    if (IsTransitionEnabled()) {
        _canvasGroup->SetAlpha(1);
        co_await TransitAsync(false);
    }
    co_await QZVModuleBase::FinishOpenAsync();
}

Task<> TransitionFadeModuleBase::CloseAsync()
{
    if (!IsTransitionEnabled())
        return FadeModuleBase::CloseAsync();
    _canvasGroup->SetAlpha(0);
    return TransitAsync(false);
}

bool TransitionFadeModuleBase::IsTransitionEnabled() const
{
    return _transition && _transition->EffectFactor() > 0;
}

Task<> TransitionFadeModuleBase::TransitAsync(bool isIn)
{
    // The same wipe covers and uncovers the screen, but uncovering plays it backwards. To make both wipes move in the
    // same direction, the cover is turned by 180 degrees for uncovering. The emblem on the cover is turned back, so
    // that it looks the same in both wipes.
    const float turn = isIn ? 0 : 180;
    _transition->GetRect()->SetTurn(turn);
    if (const Ref<Node> emblem = _transition->GetNode()->Child(0))
        emblem->GetRect()->SetTurn(turn + EmblemTilt);

    const auto wipe = [this, isIn](float progress) { _transition->SetEffectFactor(isIn ? progress : 1 - progress); };
    return AsyncTaskHelper::SetIntervalAsync(*this, TransitTime, wipe);
}
