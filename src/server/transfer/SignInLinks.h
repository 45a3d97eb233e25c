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

    // Links the outside account to the user. Removes the links that the account and the user had at this service
    // before.
    void Link(std::int64_t userId, TransferType type, const std::string& identifier);
    // Removes the link, and deletes the user's pending transfers: a device that has signed in with the link, but has
    // not confirmed yet, must not take over the account any more. Returns false if there was no link.
    bool Unlink(std::int64_t userId, TransferType type);

private:
    Call& _call;
};

} // namespace Server
