#pragma once

#include "engine/tasks/Task.h"

#include <stdexcept>
#include <string>

namespace Engine {

struct SignInCredential {
    enum class Kind { Identity, Password };

    Kind Type = Kind::Identity;
    // The following members are filled only for `Identity`.
    std::string User;
    std::string IdentityToken;
    std::string AuthorizationCode;
    std::string Email;
    std::string FullName;
};

enum class CredentialState { Revoked, Authorized, NotFound };

class SignInError : public std::runtime_error {
public:
    static constexpr int NotSupported = 1;

    SignInError(int code, const std::string& message) : std::runtime_error(message), Code(code) {}

    int Code;
};

// Signs the player in with the account that the phone itself knows. Where this is not supported, the player has to sign
// in through the browser.
class NativeSignIn {
public:
    static NativeSignIn& Get();
    virtual ~NativeSignIn() = default;

    virtual bool IsSupported() = 0;
    // SignInAsync() and GetCredentialStateAsync() fail with `SignInError`.
    virtual Task<SignInCredential> SignInAsync(std::string nonce) = 0;
    virtual Task<CredentialState> GetCredentialStateAsync(std::string user) = 0;
};

} // namespace Engine
