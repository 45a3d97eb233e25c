#include "app/account/signin/SNSLoginManagerBase.h"

#include "app/account/TransferSteps.h"
#include "app/account/signin/AppleLoginManager.h"
#include "app/account/signin/StartedSignInSaveData.h"
#include "app/account/signin/TwitterLoginManager.h"
#include "app/links/DeepLinkManager.h"
#include "app/login/LoginSaveData.h"
#include "engine/services/AddressOpener.h"
#include "framework/appbase/Popup.h"
#include "framework/appbase/SimplePopup.h"
#include "framework/appbase/WebViewPopup.h"
#include "net/ApiClient.h"
#include "net/StatusCodeMessageHelper.h"
#include "shared/api/ITransferService.h"

using Shared::Services::ITransferService;
using Shared::Services::TransferUserInfo;

REGISTER_COMPONENT(SNSLoginManagerBase);

namespace {

Task<> RelinkAsync(std::string transactionKey)
{
    co_await ApiClient::Create<ITransferService>().ContinueRegisterTransferAsync(transactionKey);
}

} // namespace

Ref<SNSLoginManagerBase> SNSLoginManagerBase::Create(Shared::Services::TransferType type, Ref<Node> owner)
{
    if (type == Shared::Services::TransferType::Apple)
        return owner->Add<AppleLoginManager>();
    if (type == Shared::Services::TransferType::Twitter)
        return owner->Add<TwitterLoginManager>();
    throw std::invalid_argument(EnumName(type) + " is not a sign-in service");
}

Task<> SNSLoginManagerBase::DoRegisterAsync(std::optional<SNSDeepLinkData> continueData)
{
    _action.Cancel();
    return _action = RunAsync(ActionType::Register, std::move(continueData));
}

Task<> SNSLoginManagerBase::DoTransferAsync(std::optional<SNSDeepLinkData> continueData)
{
    _action.Cancel();
    return _action = RunAsync(ActionType::Transfer, std::move(continueData));
}

Task<> SNSLoginManagerBase::CancelResisterAsync()
{
    return ApiClient::Create<ITransferService>().DeregisterTransferAsync(TransferType());
}

Task<> SNSLoginManagerBase::RunAsync(ActionType action, std::optional<SNSDeepLinkData> continueData)
{
    _actionType = action;
    const OnExit end([this] { _actionType = ActionType::None; });
    if (continueData)
        co_await OnCallbackFromAuthBrowserAsync(*continueData);
    else
        co_await (action == ActionType::Register ? RegisterAsync() : TransferAsync());
}

Task<> SNSLoginManagerBase::ShowAuthBrowserAsync()
{
    const std::string name = EnumText(TransferType());
    if (!co_await Popup().ShowOkCancelPopupAsync(Format(CommonTextType::SNSAuthByBrowserConfirm, name)))
        co_await CancelHere();

    const bool isRegister = _actionType == ActionType::Register;
    const auto service = ApiClient::Create<ITransferService>();
    const std::string address = co_await (isRegister ? service.GetRegisterRequestUrlAsync(TransferType())
                                                     : service.GetTransferRequestUrlAsync(TransferType()));

    const auto waiting = co_await Orvel::Popup::PopupCreator::CreateAsync<SimplePopup>();
    waiting->SetTitle(CommonTextType::SNSIssueTransfer, name);
    co_await waiting->AddTextAsync(Format(CommonTextType::PleaseDoSNSAuthByBrowser, name));
    const auto cancel = co_await waiting->AddCancelButtonAsync();
    cancel->GetButton()->OnClick.Add(this, [this] {
        StartedSignInSaveData::Delete();
        _action.Cancel();
    });
    waiting->ShowAsync().Forget();

    // Calling SNSDeepLinkData() discards a result that arrived before the page was opened. Such a result cannot belong
    // to this sign-in.
    DeepLinkManager::SNSDeepLinkData();
    // Stores which sign-in has started. If the program ends during the sign-in, the next start of the game needs this
    // data to continue.
    StartedSignInSaveData::Remember(TransferType(), isRegister);
    AddressOpener::Get().OpenWebPage(address);

    std::optional<SNSDeepLinkData> result;
    co_await Until(waiting.Get(), [&result] { return (result = StartedSignInSaveData::TakeResult()).has_value(); });
    co_await waiting->HideAsync();
    co_await OnCallbackFromAuthBrowserAsync(*result);
}

Task<> SNSLoginManagerBase::ShowWebViewAsync(std::string url)
{
    const auto page = co_await FullScreenPopupCreator::CreateAsync<WebViewPopup>();
    if (_actionType == ActionType::Register)
        page->SetTitle(CommonTextType::SNSIssueTransfer, EnumText(TransferType()));
    else
        page->SetTitle(CommonTextType::TransferData);

    const Task<WebViewMessage> message = page->CloseTask();
    co_await page->ShowAsync(url, true);
    DeepLinkManager::ParseURL((co_await message).RawAddress);
    if (page)
        co_await page->HideAsync();
}

Task<> SNSLoginManagerBase::OnCallbackFromAuthBrowserAsync(SNSDeepLinkData result)
{
    if (const auto status = static_cast<RpcStatus>(result.StatusCode); status != RpcStatus::Ok)
        throw RpcError(status, StatusCodeMessageHelper::GetMessage(status));

    if (_actionType == ActionType::Transfer) {
        const TransferUserInfo account = co_await ApiClient::Create<ITransferService>().GetTransferUserInfoByTokenAsync(
            std::get<0>(result.SNSTransferData), LoginSaveData::Instance().TokenIfAny());
        co_await ShowTransferConfirmationPopup(account);
    } else if (result.RegisterOverwriteUserInfo) {
        co_await ShowRegisterOverwriteConfirmationPopup(*result.RegisterOverwriteUserInfo);
    }
}

Task<> SNSLoginManagerBase::ShowRegisterOverwriteConfirmationPopup(TransferUserInfo userInfo)
{
    return TransferSteps::ConfirmAsync(userInfo, TransferType(), true,
                                       [key = userInfo.TransactionKey] { return RelinkAsync(key); });
}

Task<> SNSLoginManagerBase::ShowTransferConfirmationPopup(TransferUserInfo userInfo)
{
    return TransferSteps::TakeOverAsync(std::move(userInfo), TransferType());
}
