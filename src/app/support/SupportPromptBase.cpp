#include "app/support/SupportPromptBase.h"

#include "app/links/TextLinkNotifier.h"
#include "app/support/SupportSite.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "engine/widgets/Toggle.h"
#include "framework/appbase/LongTextPopup.h"

REGISTER_COMPONENT(SupportPromptBase, QZVPopupContentBase);

namespace {

Task<> ShowPrivacyPolicyAsync()
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<LongTextPopup>();
    co_await popup->ShowFileAsync(CommonTextType::PrivacyPolicy, "privacy_policy");
}

} // namespace

Task<> SupportPromptBase::ShowPromptAsync(CommonTextType title)
{
    SetTitle(title);
    co_await AddCancelButtonAsync();
    const Ref<Button> contact = (co_await AddCloseButtonAsync(CommonTextType::ContactMailButton, true))->GetButton();
    contact->OnClick.Add(this, SupportSite::OpenRequestForm);
    contact->SetInteractable(false);

    SoundExtensions::AddSE(_privacyPolicy->OnClickLink()).Subscribe(this, [](const TextLink&) {
        ShowPrivacyPolicyAsync().Forget();
    });
    _privacyPolicyToggle->OnChanged.Add(this, [contact](bool agrees) {
        SoundPlayer::SE().Play(agrees ? OutgameSE::OK : OutgameSE::Cancel);
        contact->SetInteractable(agrees);
    });
    co_await QZVPopupContentBase::ShowAsync();
}
