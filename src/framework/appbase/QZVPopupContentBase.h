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

// Base of the game's dialogs, with a title, a row of buttons at the bottom, and support for the back key. Most dialogs
// have a ShowAsync() of their own, which adds the content and shows the dialog. Open them with OpenPopupAsync(). To
// return an answer, use a PopupAnswer.
class QZVPopupContentBase : public Orvel::Popup::PopupContentBase {
public:
    using ButtonElement = Orvel::Popup::ButtonElement;

    // The free space around the popup's frame on an upright screen, in canvas units. The canvas is scaled so that at
    // least half of this space is on each side of the frame.
    static constexpr float displaySizeAdjustment = 200;

    void SetTitle(PopupText title);
    template <class... Arguments>
    void SetTitle(CommonTextType type, const FormatArgument& first, const Arguments&... arguments)
    {
        SetTitle(CommonTextTypeExtensions::Format(type, first, arguments...));
    }

    // Add the buttons at the bottom before calling this function, because it connects the back key to the first of
    // them.
    Task<> ShowAsync() override;
    // The task ends when the popup is destroyed, for whatever reason.
    Task<> WaitHideAsync();

    // Adds a button that plays the OK sound. Pressing it does not close the popup.
    Task<Ref<Button>> AddButtonAsync(PopupText text, PressHandler onPress, bool isPrimary = true);
    // Like AddButtonAsync(), for a button that quits, gives up or overwrites something. The button looks like a
    // warning, and Enter does not press it.
    Task<Ref<Button>> AddDangerButtonAsync(PopupText text, PressHandler onPress);
    // The caller must give these buttons their text, their sound and a listener.
    Task<Ref<ButtonElement>> AddBottomButtonAsync(bool isPrimary = false);
    Task<Ref<ButtonElement>> AddDangerButtonAsync();
    Task<Ref<BuyButtonElement>> AddBuyButtonAsync();
    // These buttons play a sound and close the popup. When you add another listener to such a button, it runs while the
    // popup is closing.
    Task<Ref<ButtonElement>> AddCloseButtonAsync(PopupText text = "關閉", bool isPrimary = false);
    Task<Ref<ButtonElement>> AddOKButtonAsync(bool isPrimary = true);
    Task<Ref<ButtonElement>> AddCancelButtonAsync(bool isPrimary = false);
    Task<Ref<LivePassButtonElement>> CreateLivePassButtonAsync();
    // Opens the shop for live passes. Called when the button from CreateLivePassButtonAsync() is pressed.
    static inline Hook<Task<>()> OpenLivePassShopAsync;

    // Removes the shade over the screen, and makes the window's background half transparent.
    void MakeBackgroundTransparent();
    // The image that shows the blurred screen behind the window.
    Ref<TextureImage> GetRawBackground() const;
    // Shows or hides the whole window. While it is hidden, it still exists and keeps its place among the popups.
    void SetActive(bool isActive) const;

protected:
    // Waits for something that has to succeed before the popup can be shown, such as a call to the server. When it
    // fails, the popup is destroyed without being shown, and the caller gets the error.
    Task<> PrepareAsync(Task<> preparation);

private:
    Task<Ref<Button>> SetUpAsync(Task<Ref<ButtonElement>> creation, PopupText text, PressHandler onPress);
    void TakeBackKey();
    void MarkOnlyButton();
};
