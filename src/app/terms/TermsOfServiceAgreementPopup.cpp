#include "app/terms/TermsOfServiceAgreementPopup.h"

#include "app/links/TextLinkNotifier.h"
#include "app/terms/TermsOfServiceAgreementSaveData.h"
#include "assets/sound/SoundExtensions.h"
#include "assets/sound/SoundPlayer.h"
#include "core/Utf8.h"
#include "engine/text/Label.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Toggle.h"
#include "framework/appbase/LongTextPopup.h"
#include "net/EnsureFileList.h"

using Orvel::Popup::PopupCreator::CreateAsync;

REGISTER_COMPONENT(TermsOfServiceAgreementPopup, QZVPopupContentBase);

namespace {

Task<> OpenDocumentAsync(std::string title, std::string name)
{
    co_await EnsureFileListAsync();
    const Ref<LongTextPopup> popup = co_await CreateAsync<LongTextPopup>();
    co_await popup->ShowFileAsync(title, name);
}

} // namespace

Task<bool> TermsOfServiceAgreementPopup::ConfirmAsync()
{
    auto consent = TermsOfServiceAgreementSaveData::Load();
    if (consent.IsAgree)
        co_return true;

    const Ref<TermsOfServiceAgreementPopup> popup = co_await CreateAsync<TermsOfServiceAgreementPopup>();
    consent.IsAgree = co_await popup->ConfirmInternalAsync();
    if (consent.IsAgree)
        consent.Save();
    co_return consent.IsAgree;
}

Task<bool> TermsOfServiceAgreementPopup::ConfirmInternalAsync()
{
    SetTitle(*_title);
    const Ref<Button> cancel = (co_await AddCloseButtonAsync(CommonTextType::Cancel))->GetButton();
    const Ref<Button> agree = (co_await AddCloseButtonAsync(CommonTextType::Agree, true))->GetButton();
    agree->SetInteractable(false);

    SoundExtensions::AddSE(_linkedText->OnClickLink()).Subscribe(this, [this](const TextLink& link) {
        const std::string text = _linkedText->GetNode()->Get<Label>()->TextWithoutTags();
        OpenDocumentAsync(std::string(Utf8::Substring(text, link.first, link.length)), link.id).Forget();
    });
    _toggle->OnChanged.Add(this, [agree](bool isOn) {
        SoundPlayer::SE().Play(isOn ? OutgameSE::OK : OutgameSE::Cancel);
        agree->SetInteractable(isOn);
    });

    co_await ShowAsync();
    co_return co_await WhenAny(cancel->NextClick(), agree->NextClick()) == 1;
}
