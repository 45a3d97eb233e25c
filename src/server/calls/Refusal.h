#pragma once

#include "shared/services/ApiStatusCode.h"

#include <optional>
#include <source_location>
#include <stdexcept>
#include <string>

namespace Server {

// Ends a call with one of the game's status codes. What the call has changed is undone, unless
// Call::RefuseKeepingChanges() has stored it.
class Refusal : public std::runtime_error {
public:
    // `detail` is sent to the client. For some codes, the client shows it to the player or opens it as a link. `place`
    // is only logged: most codes have several causes, and the line of code tells which one it was.
    explicit Refusal(Shared::Services::ApiStatusCode code, std::string detail = {},
                     std::source_location place = std::source_location::current());

    Shared::Services::ApiStatusCode Code;
    std::string Detail;
};

void Require(bool condition, Shared::Services::ApiStatusCode code, std::string_view detail = {},
             std::source_location place = std::source_location::current());

// UnknownMethod and InternalError are statuses of gRPC itself, and not codes of the game.
inline constexpr auto UnknownMethod = static_cast<Shared::Services::ApiStatusCode>(12);
inline constexpr auto InternalError = static_cast<Shared::Services::ApiStatusCode>(13);

// Call this inside a catch block. Returns the refusal with which the call is answered, and logs the reason:
// - A Refusal is returned as it is.
// - If the database could not be read or written, the refusal tells the player what to do.
// - Any other exception is a bug of the server, and becomes an InternalError, for which clients show a popup.
Refusal CurrentRefusal(std::string_view method, std::optional<std::int64_t> userId);

// Call this inside a catch block. Returns whether a change could not be stored because the disk is full, or because
// the database cannot be written to or is locked by another program. In these cases, the call can be tried again later.
bool IsStorageFailure();

[[noreturn]] void RefuseUnknownMethod(std::string_view method);

} // namespace Server
