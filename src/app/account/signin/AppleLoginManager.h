#pragma once

#include "app/account/signin/SNSLoginManagerBase.h"
#include "engine/services/NativeSignIn.h"

// The telephone's own sign-in has failed. The player is shown the error's code.
struct AppleLoginFailureException : std::runtime_error {
    static constexpr int UnexpectedCredential = -1;

    explicit AppleLoginFailureException(const SignInError& error) : std::runtime_error(error.what()), Error(error) {}

    SignInError Error;
};

// Signs in with the account that the telephone knows, where it has one and the server allows it; else in the browser.
class AppleLoginManager : public SNSLoginManagerBase {
public:
    Shared::Services::TransferType TransferType() const override;

    static bool IsSDKAvailable() { return NativeSignIn::Get().IsSupported(); }

    // The nonce is the server's, and goes back to it with the credential's identity token.
    static Task<SignInCredential> LoginAuthByAppleFramework(std::string nonce);

protected:
    Task<> RegisterAsync() override;
    Task<> TransferAsync() override;
};
