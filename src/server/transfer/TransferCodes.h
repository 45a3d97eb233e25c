#pragma once

#include "core/Date.h"

#include <cstdint>
#include <string>

namespace Server {

class Call;

// The code and password with which players move their account to another device. Each user has at most one pair, which
// is valid until the next one is issued. Only the hashes are stored.
class TransferCodes {
public:
    // After this many wrong passwords, the code is refused until RestTime() has passed, no matter which device uses it.
    static constexpr int AllowedFailures = 5;
    static TimeSpan RestTime() { return TimeSpan::FromMinutes(15); }
    // Whether a wrong password at `failedAt` still counts. A date in the future was stored while the server's clock was
    // ahead, and does not count.
    static bool IsRecent(Date failedAt, Date now) { return failedAt <= now && now < failedAt + RestTime(); }

    explicit TransferCodes(Call& call) : _call(call) {}

    bool IsIssued(std::int64_t userId) const;

    // Returns the new code. Refuses the call if the password breaks one of the rules that the game's own form checks.
    std::string Issue(std::int64_t userId, const std::string& password);

    // Returns the user to whom the code belongs. Refuses the call when the code or the password is wrong, and after too
    // many wrong passwords.
    std::int64_t Check(const std::string& code, const std::string& password);

private:
    Call& _call;
};

} // namespace Server
