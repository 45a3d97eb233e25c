#pragma once

#include <cstdint>

namespace Orvel {

// The seconds since 1970 that the framework's request layer stamps its requests with: the last time that a reply told,
// moved on by the device's clock. Only the client has it; the game's own "now" is DateTimeHelper's.
class UnixTime {
public:
    static std::int64_t Now();
    static void SetNow(std::int64_t seconds);
};

} // namespace Orvel
