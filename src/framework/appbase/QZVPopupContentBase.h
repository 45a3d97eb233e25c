#pragma once

#include "core/Hook.h"
#include "framework/popup/PopupCreator.h"
#include "framework/popup/PopupText.h"
#include "framework/popup/elements/ButtonElement.h"
#include "framework/ui/OnPress.h"

class BuyButtonElement;
class LivePassButtonElement;

namespace Engine {
class TextureImage;
}

// The base of the game's dialogs: title, bottom buttons with their sounds, and the back key. A dialog has a ShowAsync
// of its own that fills it, and is opened by OpenPopupAsync; one that answers has a PopupAnswer.
class QZVPopupContentBase : public Orvel::Popup::PopupContentBase {
public:
    using ButtonElement = Orvel::Popup::ButtonElement;

    // The room around the window on an upright screen.
    static constexpr float displaySizeAdjustment = 200;

    void SetTitle(PopupText title);
    template <class... Arguments>
    void SetTitle(CommonTextType type, const FormatArgument& first, const Arguments&... arguments)
    {
        SetTitle(CommonTextTypeExtensions::Format(type, first, arguments...));
    }

    // Add the bottom buttons first: the back key presses the first of them.
    Task<> ShowAsync() override;
    // Done when the popup is destroyed, whatever did it.
    Task<> WaitHideAsync();

    // With the sound OK. It leaves the popup open.
    Task<Ref<Button>> AddButtonAsync(PopupText text, PressHandler onPress, bool isPrimary = true);
    // The same for what quits, gives up or overwrites: it warns, and Enter does not press it.
    Task<Ref<Button>> AddDangerButtonAsync(PopupText text, PressHandler onPress);
    // Without label, sound or effect.
    Task<Ref<ButtonElement>> AddBottomButtonAsync(bool isPrimary = false);
    Task<Ref<ButtonElement>> AddDangerButtonAsync();
    Task<Ref<BuyButtonElement>> AddBuyButtonAsync();
    // These sound and start to hide the popup; listeners that are added later run while it is hiding.
    Task<Ref<ButtonElement>> AddCloseButtonAsync(PopupText text = "關閉", bool isPrimary = false);
    Task<Ref<ButtonElement>> AddOKButtonAsync(bool isPrimary = true);
    Task<Ref<ButtonElement>> AddCancelButtonAsync(bool isPrimary = false);
    Task<Ref<LivePassButtonElement>> CreateLivePassButtonAsync();
    // Where that button leads.
    static inline Hook<Task<>()> OpenLivePassShopAsync;

    // Takes the shade away and lets the screen show through the window.
    void MakeBackgroundTransparent();
    // The blurred screen.
    Ref<TextureImage> GetRawBackground() const;
    // Of the whole window, which stays alive and keeps its place among the popups.
    void SetActive(bool isActive) const;

protected:
    // For what has to succeed before the popup can be shown. When that fails, the window goes unseen.
    Task<> PrepareAsync(Task<> preparation);

private:
    Task<Ref<Button>> SetUpAsync(Task<Ref<ButtonElement>> creation, PopupText text, PressHandler onPress);
    void TakeBackKey();
    void MarkOnlyWayOn();
};
