#include "app/account/TransferSteps.h"

#include "app/account/TransferConfirmationPopup.h"
#include "app/login/LoginSaveData.h"
#include "framework/appbase/Popup.h"
#include "framework/scene/SceneManager.h"
#include "net/ApiClient.h"
#include "net/UnlessRefused.h"
#include "shared/api/ITransferService.h"

class TitlePresenter;

using namespace Shared::Services;

namespace {

Task<> FetchTokenAsync(std::string transactionKey)
{
    const std::string userToken = co_await ApiClient::Create<ITransferService>().TransferAsync(transactionKey);
    LoginSaveData::Instance().UpdateToken(userToken);
    LoginSaveData::Instance().Save();
}

} // namespace

Task<> TransferSteps::ConfirmAsync(TransferUserInfo account, TransferType type, bool isOverwriteRegister,
                                   std::function<Task<>()> act)
{
    const auto popup = co_await Orvel::Popup::PopupCreator::CreateAsync<TransferConfirmationPopup>();
    co_await popup->ShowAsync(account.Name, account.Level, type, isOverwriteRegister);
    co_await popup->AcceptTransferTask();

    const auto outcome = co_await Outcome(act());
    // `popup` is null if the game has returned to the title screen, which closes all popups. This happens after some
    // errors.
    if (popup)
        co_await popup->HideAsync();
    outcome.Rethrow();
}

Task<> TransferSteps::TakeOverAsync(TransferUserInfo account, TransferType type)
{
    return ConfirmAsync(account, type, false, [key = account.TransactionKey] { return FetchTokenAsync(key); });
}

Task<> TransferSteps::RestartAsync(Ref<Orvel::Popup::PopupContentBase> menu)
{
    co_await Popup(CommonTextType::TransferCompleted).ShowOkPopupAsync(CommonTextType::TransferCompletedAndRebootApp);
    if (menu)
        menu->HideAsync().Forget();
    SceneManager::LoadSceneAsync<TitlePresenter>().Forget();
}

Task<> TransferSteps::ShowLinkedAsync(TransferType type)
{
    return Popup().ShowOkPopupAsync(Format(CommonTextType::SNSIssueTransferCompleted, EnumText(type)));
}

Task<> TransferSteps::ShowRefusalAsync(TaskOutcome<> failure, TransferType type)
{
    return ExplainRefusalAsync(
        failure,
        {{ApiStatusCode::TransferUserNotFound, Format(CommonTextType::SNSTransferUserNotFound, EnumText(type))},
         {ApiStatusCode::TransferTransactionFailed, "等了太久，或已在其他裝置繼承。\n請從頭再試一次。"},
         {ApiStatusCode::LimitExceed, "密碼輸入錯誤太多次了。\n請稍後再試。"}},
        CommonTextType::Error);
}
