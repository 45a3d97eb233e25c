#include "framework/appbase/FadeModuleBase.h"

#include "shared/helpers/AsyncTaskHelper.h"

REGISTER_COMPONENT(FadeModuleBase, QZVModuleBase);

void FadeModuleBase::OnWake()
{
    _canvasGroup = GetNode()->GetOrAdd<CanvasGroup>();
    _canvasGroup->SetAlpha(0);
}

Task<> FadeModuleBase::OpenAsync()
{
    const auto fade = [this](float progress) { _canvasGroup->SetAlpha(progress); };
    return AsyncTaskHelper::SetIntervalAsync(*this, FadeTime, fade);
}

Task<> FadeModuleBase::CloseAsync()
{
    const auto fade = [this](float progress) { _canvasGroup->SetAlpha(1 - progress); };
    return AsyncTaskHelper::SetIntervalAsync(*this, FadeTime, fade);
}
