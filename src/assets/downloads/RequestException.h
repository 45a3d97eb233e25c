#pragma once

#include "engine/tasks/Task.h"

#include <cstdint>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>

namespace Orvel::Network {

class RequestException : public std::runtime_error {
public:
    static constexpr std::uint32_t NotFound = 404;
    // A reply has arrived, but could not be written to the disk.
    static constexpr std::uint32_t CannotStore = 507;

    RequestException(std::uint32_t code, const std::string& message) : std::runtime_error(message), _code(code) {}

    // The status of the HTTP reply, 0 if none has arrived, or CannotStore. If the request was sent by a class derived
    // from Request, the code can also be an ErrorCode (see RequestRecords.h).
    std::uint32_t Code() const { return _code; }

    // Whether the player has already been told about this failure. All copies of the exception share this.
    bool WasTold() const { return *_wasTold; }
    void MarkTold() const { *_wasTold = true; }

private:
    std::uint32_t _code;
    std::shared_ptr<bool> _wasTold = std::make_shared<bool>(false);
};

// Asked after a failed request. Returns whether to try again.
using RetryConfirmErrorHandler = std::function<Task<bool>(RequestException)>;

} // namespace Orvel::Network
