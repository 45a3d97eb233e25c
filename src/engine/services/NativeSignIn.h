#pragma once

#include "engine/tasks/Task.h"

#include <stdexcept>
#include <string>

namespace Engine {

struct SignInCredential {
    enum class Kind { Identity, Password };

    Kind Type = Kind::Identity;
    // The rest is filled for `Identity` only.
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

// Signing in with the account that the telephone itself knows. Where there is none, the browser is the way.
class NativeSignIn {
public:
    static NativeSignIn& Get();
    virtual ~NativeSignIn() = default;

    virtual bool IsSupported() = 0;
    // Both fail with `SignInError`.
    virtual Task<SignInCredential> SignInAsync(std::string nonce) = 0;
    virtual Task<CredentialState> GetCredentialStateAsync(std::string user) = 0;
};

} // namespace Engine
