#pragma once

#include "core/TimeSpan.h"
#include "shared/services/TransferRecords.h"

namespace Server {

class Call;

// A step of a transfer or a link that was allowed and is yet to be taken.
struct PendingTransfer {
    enum class Step {
        SignIn,   // on the page: to link the user or, without one, to find the account that is linked
        TakeOver, // the user's account goes to the device
        Collect,  // it has gone; the device may ask for its token once more
        Relink,   // the outside account leaves whoever has it, for the user
    };

    Step Next{};
    std::string DeviceId; // which has asked for it
    std::int64_t UserId = 0;
    Shared::Services::TransferType Service{};
    std::string Identifier; // of the outside account; for Collect, the token in a cipher that only the key opens
};

// Keeps such steps for a short while, each under a secret key of which only the hash is stored.
class PendingTransfers {
public:
    static TimeSpan Lifetime() { return TimeSpan::FromMinutes(10); }

    explicit PendingTransfers(Call& call) : _call(call) {}

    // Returns the key, which can stand in an address as it is.
    std::string Begin(const PendingTransfer& transfer);

    // For the page, whose browser is no device.
    std::optional<PendingTransfer> Find(const std::string& key, PendingTransfer::Step step) const;
    // Nothing when another device than the caller has asked for it.
    std::optional<PendingTransfer> FindOwn(const std::string& key, PendingTransfer::Step step) const;

    // Ends all that was begun for the account, and keeps the device's new token for a repeated question.
    void Finish(const std::string& key, std::int64_t userId, const std::string& token);
    std::optional<std::string> FindToken(const std::string& key) const;

    void End(const std::string& key);
    // When the right by which they were begun is gone.
    void EndAllOf(std::int64_t userId);

    // Begins the step, and describes the account that the player has to confirm for it.
    Shared::Services::TransferUserInfo Offer(const PendingTransfer& transfer, std::int64_t shownUserId);
    Shared::Services::TransferUserInfo Describe(std::string key, std::int64_t userId) const;

private:
    void Keep(const std::string& key, const PendingTransfer& transfer);

    Call& _call;
};

} // namespace Server
