#pragma once

#include "shared/services/TransferRecords.h"

namespace Server {

class Call;

// Stores which outside account belongs to which user. At each sign-in service, a user has at most one account, and an
// account belongs to at most one user.
class SignInLinks {
public:
    using TransferType = Shared::Services::TransferType;

    explicit SignInLinks(Call& call) : _call(call) {}

    OrderedMap<TransferType, std::string> Of(std::int64_t userId) const;
    std::optional<std::int64_t> FindUser(TransferType type, const std::string& identifier) const;

    // Replaces the former links of this user and of this outside account at the service.
    void Link(std::int64_t userId, TransferType type, const std::string& identifier);
    // Returns false when there was no link. Otherwise the user's pending transfers end too, so that a device that has
    // signed in by this link, but has not confirmed yet, can no longer take over the account.
    bool Unlink(std::int64_t userId, TransferType type);

private:
    Call& _call;
};

} // namespace Server
