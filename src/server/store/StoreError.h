#pragma once

#include <stdexcept>

namespace Server {

// What the database throws.
class StoreError : public std::runtime_error {
public:
    enum class Causes {
        Statement, // a fault of ours
        DiskFull,
        CannotWrite,
        Damaged,
    };

    StoreError(Causes cause, const std::string& message) : std::runtime_error(message), Cause(cause) {}

    Causes Cause;
};

} // namespace Server
