#pragma once

#include "shared/services/TransferRecords.h"

namespace Server {

class Call;

// Which outside account stands for which user. At one service, each has at most one of the other.
class SignInLinks {
public:
    using TransferType = Shared::Services::TransferType;

    explicit SignInLinks(Call& call) : _call(call) {}

    OrderedMap<TransferType, std::string> Of(std::int64_t userId) const;
    std::optional<std::int64_t> FindUser(TransferType type, const std::string& identifier) const;

    // Replaces the link that either of them had.
    void Link(std::int64_t userId, TransferType type, const std::string& identifier);
    // False when there was none. Whoever has signed in with it and is yet to confirm comes too late.
    bool Unlink(std::int64_t userId, TransferType type);

private:
    Call& _call;
};

} // namespace Server
