#include "framework/appbase/InSceneLoading.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/layout/Layouts.h"
#include "shared/helpers/AsyncTaskHelper.h"
#include "ui/effects/TextureExtensions.h"

REGISTER_COMPONENT(InSceneLoading);

// The task also succeeds when the overlay is replaced by another one while it fades in.
Task<> InSceneLoading::ShowAsync(Ref<Owner> owner, int sortOrder)
{
    Destroy(_instance);
    _instance = Instantiate(Layouts::Load<InSceneLoading>("InSceneLoading"));
    const Task<> fadingIn = _instance->FadeInAsync(sortOrder);
    _instance->HideWithAsync(owner).Forget();
    co_await CatchCancel(fadingIn);
}

Task<> InSceneLoading::HideAsync()
{
    const Ref<InSceneLoading> overlay = std::exchange(_instance, nullptr);
    const OnExit remove([overlay] { Destroy(overlay); });
    if (overlay)
        co_await overlay->FadeOutAsync();
}

OnExit<void (*)()> InSceneLoading::ShowWithUsing(int sortOrder)
{
    ShowAsync(Owner::Program(), sortOrder).Forget();
    return OnExit(+[] { HideAsync().Forget(); });
}

Task<> InSceneLoading::FadeInAsync(int sortOrder)
{
    _image->SetMaterial(TextureExtensions::GetLoadingMaterial(*_image));
    _canvas->SetSortingOrder(sortOrder);
    return AsyncTaskHelper::SetIntervalAsync(*this, Duration, [this](float progress) {
        if (_instance.Get() == this)
            _canvasGroup->SetAlpha(progress);
    });
}

Task<> InSceneLoading::HideWithAsync(Ref<Owner> owner)
{
    co_await UntilDestroyed(owner);
    if (_instance.Get() == this)
        HideAsync().Forget();
}

Task<> InSceneLoading::FadeOutAsync()
{
    return AsyncTaskHelper::SetIntervalAsync(*this, Duration, [this, start = _canvasGroup->Alpha()](float progress) {
        _canvasGroup->SetAlpha((1 - progress) * start);
    });
}
