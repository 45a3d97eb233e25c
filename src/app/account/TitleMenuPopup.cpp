#include "app/account/TitleMenuPopup.h"

#include "app/account/TransferPopup.h"
#include "app/links/CustomHrefCommand.h"
#include "app/links/WebUtility.h"
#include "app/login/LoginSaveData.h"
#include "app/support/SupportSite.h"
#include "assets/loaders/DownloadInterceptEncryptedPersistentFileAssetLoader.h"
#include "assets/sound/SoundExtensions.h"
#include "core/Strings.h"
#include "engine/services/AddressOpener.h"
#include "framework/appbase/LongTextPopup.h"
#include "framework/input/InputBlockController.h"
#include "framework/ui/OnPress.h"
#include "master/system/CommonTextMasters.h"
#include "master/system/HelpMaster.h"
#include "net/ApiClient.h"
#include "net/EnsureFileList.h"
#include "shared/api/ISystemService.h"
#include "ui/extensions/UiEventExtensions.h"

REGISTER_COMPONENT(TitleMenuPopup, QZVPopupContentBase);

namespace {

Task<> WaitUntilClosedAsync(Ref<TitleMenuPopup> menu, Task<> opening)
{
    co_await opening;
    co_await UntilDestroyed(menu);
}

// Opens the help. A device has no tables before its first login, so this function first downloads the tables of the
// help.
Task<> OpenHelpAsync(Ref<TitleMenuPopup> menu)
{
    const auto block = InputBlockController::BlockWithUsing();
    co_await EnsureFileListAsync();
    using Loader = Orvel::AssetManagement::DownloadInterceptEncryptedPersistentFileAssetLoader;
    co_await Loader::FetchAsync("Master/HelpMaster.msgpack");
    co_await Loader::FetchAsync("Master/HelpCategoryMaster.msgpack");
    // Downloads newer versions of the program's built-in texts. If this fails, the help opens nevertheless.
    co_await Outcome(Loader::FetchAsync("Master/OverrideCommonTextMaster.msgpack", /*mostAttempts*/ 1));
    HelpMaster::ClearCache();
    HelpCategoryMaster::ClearCache();
    OverrideCommonTextMaster::ClearCache();

    if (!menu)
        co_return;
    co_await menu->HideAsync();
    CustomHrefCommand::Execute("popup:HelpPopup");
}

Task<> OpenLicenseAsync()
{
    co_await EnsureFileListAsync();
    const Ref<LongTextPopup> popup = co_await Orvel::Popup::PopupCreator::CreateAsync<LongTextPopup>();
    co_await popup->ShowFileAsync(CommonTextType::License, "license");
}

} // namespace

Task<> TitleMenuPopup::ShowAsync()
{
    return WaitUntilClosedAsync(this, OpenAsync());
}

Task<std::optional<std::string>> TitleMenuPopup::GetSurveyUrlAsync()
{
    const std::string address =
        co_await ApiClient::Create<Shared::Services::ISystemService>().GetRedirectUrlAsync(SurveyUrlKey);
    if (address.empty())
        co_return std::nullopt;
    // Format() cannot be used, because the address may contain braces other than {0}.
    co_return ReplaceAll(address, "{0}", WebUtility::UrlEncode(LoginSaveData::Instance().PlayerId()));
}

Task<> TitleMenuPopup::OpenAsync()
{
    SetTitle(CommonTextType::Menu);
    co_await PrepareAsync(SetUpSurveyAsync());

    OnPress(this, _contactButton, [this] { return OpenHelpAsync(this); });
    OnPress(this, _licenseButton, OpenLicenseAsync);
    UiEventExtensions::SetShowPopup<TransferPopup>(
        SoundExtensions::AddSE(_transferButton->OnClick),
        [menu = Ref(this)](Ref<TransferPopup> popup) { return popup->ShowAsync(menu); });
    OnPress(this, _recoveryRequestButton, SupportSite::OpenRequestForm);

    co_await AddCloseButtonAsync();
    co_await QZVPopupContentBase::ShowAsync();
}

Task<> TitleMenuPopup::SetUpSurveyAsync()
{
    const auto address = co_await GetSurveyUrlAsync();
    _surveyButton->GetNode()->SetActive(address.has_value());
    if (address)
        OnPress(this, _surveyButton, [address] { AddressOpener::Get().OpenWebPage(*address); });
}
