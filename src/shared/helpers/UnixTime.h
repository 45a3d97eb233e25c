#pragma once

#include <cstdint>

namespace Orvel {

// The time in seconds since 1970, which is sent with the framework's requests. Each reply sets it to the server's time,
// and until the next reply it advances with the device's clock. It exists only in the client. For the date and time in
// the game, use DateTimeHelper::Now().
class UnixTime {
public:
    static std::int64_t Now();
    static void SetNow(std::int64_t seconds);
};

} // namespace Orvel
