#pragma once

#include <cstdint>

namespace Orvel {

// The time in seconds since 1970 that is sent with the framework's requests. It continues from the time in the last
// reply, by the device's clock. It exists only in the client. For the date and time in the game, use
// DateTimeHelper::Now().
class UnixTime {
public:
    static std::int64_t Now();
    static void SetNow(std::int64_t seconds);
};

} // namespace Orvel
