#pragma once

#include "core/Date.h"

#include <cstdint>
#include <string>

namespace Server {

class Call;

// The code and password with which a player takes an account to another device. A user has one pair, which holds until
// the next is issued. Only their hashes are stored.
class TransferCodes {
public:
    // After so many wrong passwords a code rests, whoever tries it.
    static constexpr int AllowedFailures = 5;
    static TimeSpan RestTime() { return TimeSpan::FromMinutes(15); }
    // Whether a wrong one at that time still counts. One that lies ahead was written while the clock ran ahead.
    static bool IsRecent(Date failedAt, Date now) { return failedAt <= now && now < failedAt + RestTime(); }

    explicit TransferCodes(Call& call) : _call(call) {}

    bool IsIssued(std::int64_t userId) const;

    // Refuses the call for a password that the game's form would not take.
    std::string Issue(std::int64_t userId, const std::string& password);

    // The user whom the pair stands for. Refuses the call when it is wrong, or while the code rests.
    std::int64_t Check(const std::string& code, const std::string& password);

private:
    Call& _call;
};

} // namespace Server
