#pragma once

#include "app/account/signin/SNSLoginManagerBase.h"
#include "engine/services/NativeSignIn.h"

// Thrown when the phone's own sign-in fails. The account popups show the code in `Error` to the player.
struct AppleLoginFailureException : std::runtime_error {
    static constexpr int UnexpectedCredential = -1;

    explicit AppleLoginFailureException(const SignInError& error) : std::runtime_error(error.what()), Error(error) {}

    SignInError Error;
};

// Signs in with the account that is set up on the phone. If the phone does not support this, or the server does not
// allow it, signs in through the browser.
class AppleLoginManager : public SNSLoginManagerBase {
public:
    Shared::Services::TransferType TransferType() const override;

    static bool IsSDKAvailable() { return NativeSignIn::Get().IsSupported(); }

    // Opens the phone's own sign-in, and returns an identity token. `nonce` comes from the server, and must be sent
    // back to it together with the token.
    static Task<SignInCredential> LoginAuthByAppleFramework(std::string nonce);

protected:
    Task<> RegisterAsync() override;
    Task<> TransferAsync() override;
};
