#include "app/account/signin/AppleLoginManager.h"

#include "app/login/LoginSaveData.h"
#include "net/ApiClient.h"
#include "shared/api/ITransferService.h"

using Shared::Services::ITransferService;
using Shared::Services::TransferAppleAuthData;

REGISTER_COMPONENT(AppleLoginManager, SNSLoginManagerBase);

namespace {

bool NeedsBrowser(const TransferAppleAuthData& request)
{
    return request.DisableAppleFramework || !AppleLoginManager::IsSDKAvailable();
}

} // namespace

Shared::Services::TransferType AppleLoginManager::TransferType() const
{
    return Shared::Services::TransferType::Apple;
}

Task<SignInCredential> AppleLoginManager::LoginAuthByAppleFramework(std::string nonce)
{
    const auto credential = co_await Outcome(NativeSignIn::Get().SignInAsync(nonce));
    if (const auto* error = credential.As<SignInError>())
        throw AppleLoginFailureException(*error);
    if (credential->Type != SignInCredential::Kind::Identity) {
        throw AppleLoginFailureException(SignInError(AppleLoginFailureException::UnexpectedCredential,
                                                     "The sign-in did not return an identity token"));
    }
    co_return *credential;
}

Task<> AppleLoginManager::RegisterAsync()
{
    const auto service = ApiClient::Create<ITransferService>();
    const TransferAppleAuthData request = co_await service.CreateAppleRegisterRequestAsync();
    if (NeedsBrowser(request))
        co_return co_await ShowAuthBrowserAsync();

    const SignInCredential credential = co_await LoginAuthByAppleFramework(request.Nonce);
    const auto otherAccount =
        co_await service.RegisterFromAppleAuthServiceAsync(request.Nonce, credential.IdentityToken);
    if (otherAccount && !otherAccount->TransactionKey.empty())
        co_await ShowRegisterOverwriteConfirmationPopup(*otherAccount);
}

Task<> AppleLoginManager::TransferAsync()
{
    const auto service = ApiClient::Create<ITransferService>();
    const TransferAppleAuthData request = co_await service.CreateAppleTransferRequestAsync();
    if (NeedsBrowser(request))
        co_return co_await ShowAuthBrowserAsync();

    const SignInCredential credential = co_await LoginAuthByAppleFramework(request.Nonce);
    const auto account = co_await service.GetTransferUserInfoByAppleAuthServiceAsync(
        request.Nonce, credential.IdentityToken, LoginSaveData::Instance().TokenIfAny());
    co_await ShowTransferConfirmationPopup(account);
}
