#pragma once

#include "app/account/signin/SNSLoginManagerBase.h"
#include "engine/services/NativeSignIn.h"

// The phone's own sign-in has failed. The player is shown the code of `Error`.
struct AppleLoginFailureException : std::runtime_error {
    static constexpr int UnexpectedCredential = -1;

    explicit AppleLoginFailureException(const SignInError& error) : std::runtime_error(error.what()), Error(error) {}

    SignInError Error;
};

// Signs in with the account that is set up on the phone, if the phone supports this and the server allows it. Otherwise
// the browser is used.
class AppleLoginManager : public SNSLoginManagerBase {
public:
    Shared::Services::TransferType TransferType() const override;

    static bool IsSDKAvailable() { return NativeSignIn::Get().IsSupported(); }

    // Opens the phone's own sign-in. The nonce comes from the server, and must be sent back together with the identity
    // token that this returns.
    static Task<SignInCredential> LoginAuthByAppleFramework(std::string nonce);

protected:
    Task<> RegisterAsync() override;
    Task<> TransferAsync() override;
};
