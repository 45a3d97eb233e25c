#pragma once

#include <stdexcept>

namespace Server {

// Thrown whenever the database cannot do what it is asked.
class StoreError : public std::runtime_error {
public:
    enum class Causes {
        Statement, // the statement is wrong, so this is a bug
        DiskFull,
        CannotWrite,
        Damaged,
    };

    StoreError(Causes cause, const std::string& message) : std::runtime_error(message), Cause(cause) {}

    Causes Cause;
};

} // namespace Server
