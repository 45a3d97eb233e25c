#pragma once

#include "core/TimeSpan.h"
#include "shared/services/TransferRecords.h"

namespace Server {

class Call;

// One step of moving an account to another device, or of linking it to an outside account, which is an account at
// another company's sign-in service. The device takes the step by sending the step's secret key.
struct PendingTransfer {
    enum class Step {
        // Sign in with the outside account. If UserId is set, the outside account is linked to this user, unless it is
        // already linked to another user: then Relink comes next. If UserId is not set, TakeOver comes next, for the
        // user to whom the outside account is linked.
        SignIn,
        TakeOver, // move the user's account to the device
        Collect,  // fetch the device's new token, if the reply to TakeOver was lost
        Relink,   // link the outside account to the user, and unlink it from the user who has it now
    };

    static constexpr std::int64_t NoUser = 0;

    Step Next{};
    std::string DeviceId; // the device that has asked for this step
    std::int64_t UserId = NoUser;
    Shared::Services::TransferType Service{};
    // The id of the outside account. For Collect, this is the device's new token instead, encrypted with the transfer's
    // secret key.
    std::string Identifier;
};

// Stores each PendingTransfer that a device has begun, for a short time. A transfer can only be found with its secret
// key, which is not stored itself: the database only has its hash.
class PendingTransfers {
public:
    static TimeSpan Lifetime() { return TimeSpan::FromMinutes(10); }

    explicit PendingTransfers(Call& call) : _call(call) {}

    // Stores the transfer and returns its secret key, which can be put into a URL as it is.
    std::string Begin(const PendingTransfer& transfer);

    // Returns the transfer with this key if `step` is its next step, and otherwise nothing. Does not check which device
    // asks, because the sign-in page is opened in a browser.
    std::optional<PendingTransfer> Find(const std::string& key, PendingTransfer::Step step) const;
    // Like Find(), but returns nothing if the transfer was begun on another device than the calling one.
    std::optional<PendingTransfer> FindOwn(const std::string& key, PendingTransfer::Step step) const;

    // Deletes every PendingTransfer of the user, and stores the device's new token. If the device has not received the
    // reply, it repeats its request, and FindToken() returns the same token.
    void Finish(const std::string& key, std::int64_t userId, const std::string& token);
    std::optional<std::string> FindToken(const std::string& key) const;

    void End(const std::string& key);
    // Deletes every PendingTransfer of the user. Call this when these transfers must no longer be possible, for example
    // because the outside account was unlinked.
    void EndAllOf(std::int64_t userId);

    // Stores the transfer, and returns its key together with the name and level of the user `shownUserId`. The game
    // shows them to the player, who has to confirm the step.
    Shared::Services::TransferUserInfo Offer(const PendingTransfer& transfer, std::int64_t shownUserId);
    Shared::Services::TransferUserInfo Describe(std::string key, std::int64_t userId) const;

private:
    void Keep(const std::string& key, const PendingTransfer& transfer);

    Call& _call;
};

} // namespace Server
