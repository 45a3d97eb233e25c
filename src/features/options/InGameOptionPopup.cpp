#include "features/options/InGameOptionPopup.h"

#include "assets/sound/SoundPlayer.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/graphics/TextureImage.h"
#include "engine/input/Input.h"
#include "engine/layout/Layouts.h"
#include "framework/appbase/AndroidBackKey.h"
#include "framework/appbase/Option.h"

REGISTER_COMPONENT(InGameOptionPopup, QZVPopupContentBase);

namespace {

Task<> StoreOptionAfterAsync(Task<> closing)
{
    co_await closing;
    co_await Option::ValidateAndSaveAsync();
}

} // namespace

Task<> InGameOptionPopup::ShowAsync()
{
    return StoreOptionAfterAsync(AwaitClosingAsync(OpenAsync()));
}

void InGameOptionPopup::Update()
{
    if (_initialized)
        _panel->Save();
}

Task<> InGameOptionPopup::OpenAsync()
{
    SetTitle(CommonTextType::Option);
    co_await _panel->InitializeAsync();
    MakeBackgroundTransparent();
    // Also hides the blurred picture of the screen behind the window, so that the player can see how the lanes change.
    GetRawBackground()->SetAlpha(0);
    co_await AddButtonAsync(CommonTextType::Confirm, [this] { return RevealLiveAsync(); }, false);
    co_await AddCloseButtonAsync(CommonTextType::Decide, true);
    co_await QZVPopupContentBase::ShowAsync();
    _initialized = true;
}

// Hides the popup, so that the player can see the live. Any touch or key brings the popup back.
Task<> InGameOptionPopup::RevealLiveAsync()
{
    const Ref<CanvasGroup> hint = Instantiate(Layouts::Load<CanvasGroup>("LiveRevealHint"));
    const OnExit removeHint([hint] { Destroy(hint); });
    // The back key brings the popup back like any other key, in the loop below. This callback only prevents the message
    // that the back key does nothing.
    AndroidBackKey::RegisterCallback([] { return true; }, [hint] { return !hint; });
    SetActive(false);
    do
        co_await NextFrame();
    while (!Pointer::Pressed() && Input::KeyStrokes().empty());
    SoundPlayer::SE().Play(OutgameSE::OK);
    // Waits one more frame, so that the same touch or key does not press the button again.
    co_await NextFrame();
    SetActive(true);
}
