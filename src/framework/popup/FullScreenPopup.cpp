#include "framework/popup/FullScreenPopup.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Rect.h"
#include "engine/motion/Tween.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/input/InputBlockController.h"
#include "framework/popup/FullScreenPopupContentBase.h"
#include "framework/popup/PopupLifetime.h"
#include "framework/popup/PopupObserver.h"

using Orvel::Popup::PopupObserver;

REGISTER_COMPONENT(FullScreenPopup);

namespace {

constexpr float FadeSeconds = 0.3f;

// Blocks input while the page fades in. Otherwise the second half of a double click would land on the page, and might
// close it.
Task<> BlockInputDuringAsync(Task<> fade)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await fade;
}

} // namespace

void FullScreenPopup::SetContent(Ref<FullScreenPopupContentBase> content)
{
    _content = content;
    content->Initialize(this);
    content->GetNode()->SetParent(_contentContainer);
}

void FullScreenPopup::SetTitle(std::string_view title)
{
    _title->SetText(title);
}

void FullScreenPopup::SetTitleActive(bool isActive)
{
    _title->GetNode()->Parent()->SetActive(isActive);
}

Task<> FullScreenPopup::ShowAsync(bool withCloseButton, std::optional<float> lineShrinkLength)
{
    _closeButton->SetActive(withCloseButton);

    const float shrink = lineShrinkLength.value_or(withCloseButton ? ShrinkWithCloseButton : 0);
    _line->SetSizeDelta(0, _line->SizeDelta().x - shrink);
    _line->SetX(_line->Position().x - shrink * _line->Pivot().x);
    if (withCloseButton)
        AndroidBackKey::RegisterClickCallback(_closeButton);
    PopupObserver::Instance().ShowPopupObserver().Emit(this);
    BlockInputDuringAsync(Animate(this, Animated::Alpha(_canvasGroup), 1.0f, FadeSeconds)).Forget();
    return {};
}

Task<> FullScreenPopup::HideAsync()
{
    if (!_hiding.IsRunning())
        _hiding = FadeOutAndDestroyAsync();
    return _hiding;
}

void FullScreenPopup::OnWake()
{
    _canvasGroup->SetAlpha(0);
    // The close button is registered for the back key even if it stays hidden, so that the key does not reach the
    // screen below. If the content registers a button of its own, that button gets the key, because it is registered
    // later.
    _closeButton->SetActive(false);
    AndroidBackKey::RegisterClickCallback(_closeButton);
    // Calls HideAsync of the content, not of this frame, because the content may have to clean up before it closes.
    SoundExtensions::AddSE(_closeButton->OnClick, OutgameSE::Cancel).Add(this, [this] {
        (_content ? _content->HideAsync() : HideAsync()).Forget();
    });
}

Task<> FullScreenPopup::FadeOutAndDestroyAsync()
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await Animate(this, Animated::Alpha(_canvasGroup), 0.0f, FadeSeconds);
    PopupObserver::Instance().HidePopupObserver().Emit(this);
    ReportWaitForOwnEnd(_hiding, *GetNode());
    Destroy(GetNode());
}
