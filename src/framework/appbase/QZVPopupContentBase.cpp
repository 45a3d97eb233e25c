#include "framework/appbase/QZVPopupContentBase.h"

#include "assets/sound/SoundExtensions.h"
#include "engine/app/Screen.h"
#include "engine/canvas/Canvas.h"
#include "engine/canvas/Rect.h"
#include "engine/graphics/TextureImage.h"
#include "engine/layout/NextMark.h"
#include "engine/text/Label.h"
#include "engine/widgets/ScrollView.h"
#include "engine/widgets/TextField.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/popup/Popup.h"
#include "framework/popup/PopupAnimationBase.h"
#include "ui/popup/BottomButtonElements.h"

using Orvel::Popup::ButtonElement;

REGISTER_COMPONENT(QZVPopupContentBase, Orvel::Popup::PopupContentBase);

namespace {

// Destroys the popup in the next frame, which also ends the popup's coroutines. Until then, an error in one of these
// coroutines can still reach the code that has opened the popup.
Task<> DestroyNextFrameAsync(Ref<Orvel::Popup::Popup> popup)
{
    co_await NextFrame();
    Destroy(popup);
}

} // namespace

void QZVPopupContentBase::SetTitle(PopupText title)
{
    _popup->GetNode()->Find<Label>(WithInactive)->SetText(title.text);
}

Task<> QZVPopupContentBase::ShowAsync()
{
    TakeBackKey();
    MarkOnlyButton();
    const Task<> opening = PopupContentBase::ShowAsync();
    co_await NextFrame();
    co_await NextFrame();
    if (Screen::Orientation() == ScreenOrientation::Portrait) {
        const Vector2 window = _popup->PopupAnimation()->GetRect()->Size();
        _popup->GetNode()->Get<Canvas>()->FitArea(window + Vector2{displaySizeAdjustment, displaySizeAdjustment});
    }
    co_await opening;
    // The first text field gets the keyboard focus, but not if it is in a list. The list would then scroll to it.
    if (const Ref<TextField> firstField = GetNode()->Find<TextField>();
        firstField && !firstField->GetNode()->FindAbove<ScrollView>())
        firstField->FocusAndSelectAll();
}

Task<> QZVPopupContentBase::WaitHideAsync()
{
    return UntilDestroyed(this);
}

Task<Ref<Button>> QZVPopupContentBase::AddButtonAsync(PopupText text, PressHandler onPress, bool isPrimary)
{
    return SetUpAsync(AddBottomButtonAsync(isPrimary), std::move(text), std::move(onPress));
}

Task<Ref<Button>> QZVPopupContentBase::AddDangerButtonAsync(PopupText text, PressHandler onPress)
{
    return SetUpAsync(AddDangerButtonAsync(), std::move(text), std::move(onPress));
}

Task<Ref<ButtonElement>> QZVPopupContentBase::AddBottomButtonAsync(bool isPrimary)
{
    if (isPrimary)
        co_return co_await CreateComponentToBottomAreaAsync<PrimaryButtonElement>();
    co_return co_await PopupContentBase::AddBottomButtonAsync();
}

Task<Ref<ButtonElement>> QZVPopupContentBase::AddDangerButtonAsync()
{
    co_return co_await CreateComponentToBottomAreaAsync<DangerButtonElement>();
}

Task<Ref<BuyButtonElement>> QZVPopupContentBase::AddBuyButtonAsync()
{
    return CreateComponentToBottomAreaAsync<BuyButtonElement>();
}

Task<Ref<ButtonElement>> QZVPopupContentBase::AddCloseButtonAsync(PopupText text, bool isPrimary)
{
    const Ref<ButtonElement> element = co_await AddBottomButtonAsync(isPrimary);
    element->SetText(text.text);
    SoundExtensions::AddSE(element->GetButton()->OnClick, isPrimary ? OutgameSE::OK : OutgameSE::Cancel)
        .Add(this, [this] { HideAsync().Forget(); });
    co_return element;
}

Task<Ref<ButtonElement>> QZVPopupContentBase::AddOKButtonAsync(bool isPrimary)
{
    return AddCloseButtonAsync("OK", isPrimary);
}

Task<Ref<ButtonElement>> QZVPopupContentBase::AddCancelButtonAsync(bool isPrimary)
{
    return AddCloseButtonAsync(CommonTextType::Cancel, isPrimary);
}

Task<Ref<LivePassButtonElement>> QZVPopupContentBase::CreateLivePassButtonAsync()
{
    const auto element = co_await CreateComponentToBottomAreaAsync<LivePassButtonElement>();
    SoundExtensions::AddSE(element->GetButton()->OnClick, OutgameSE::OK).Add(this, [this] {
        HideAsync().Forget();
        OpenLivePassShopAsync().Forget();
    });
    co_return element;
}

void QZVPopupContentBase::MakeBackgroundTransparent()
{
    _popup->Shade()->SetAlpha(0);
    _popup->WindowBackground()->SetAlpha(0.5f);
}

Ref<TextureImage> QZVPopupContentBase::GetRawBackground() const
{
    return _popup->GetNode()->Find<TextureImage>();
}

void QZVPopupContentBase::SetActive(bool isActive) const
{
    _popup->SetActive(isActive);
}

Task<> QZVPopupContentBase::PrepareAsync(Task<> preparation)
{
    const auto outcome = co_await Outcome(preparation);
    if (!outcome)
        DestroyNextFrameAsync(_popup).Forget();
    outcome.Rethrow();
}

Task<Ref<Button>> QZVPopupContentBase::SetUpAsync(Task<Ref<ButtonElement>> creation, PopupText text,
                                                  PressHandler onPress)
{
    const Ref<ButtonElement> element = co_await creation;
    element->SetText(text.text);
    OnPress(this, element->GetButton(), std::move(onPress));
    co_return element->GetButton();
}

// A popup without buttons registers a handler that does nothing. Otherwise the back key would reach the screen below
// it.
void QZVPopupContentBase::TakeBackKey()
{
    if (const Ref<ButtonElement> first = BottomArea()->Find<ButtonElement>())
        AndroidBackKey::RegisterClickCallback(first->GetButton());
    else
        AndroidBackKey::RegisterCallback([] { return false; }, [popup = _popup] { return !popup; });
}

// If there is only one button, marks it as the next one to press. Enter then presses it.
void QZVPopupContentBase::MarkOnlyButton()
{
    const auto buttons = BottomArea()->FindAll<ButtonElement>();
    if (buttons.size() == 1 && !_popup->GetNode()->Find<NextMark>())
        buttons.front()->GetButton()->GetNode()->Add<NextMark>();
}
