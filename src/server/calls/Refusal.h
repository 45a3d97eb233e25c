#pragma once

#include "shared/services/ApiStatusCode.h"

#include <stdexcept>
#include <string>

namespace Server {

// Ends a call with one of the game's status codes. What the call has changed is undone.
class Refusal : public std::runtime_error {
public:
    // The detail reaches the client, which shows or opens it for some codes.
    explicit Refusal(Shared::Services::ApiStatusCode code, std::string detail = {});

    Shared::Services::ApiStatusCode Code;
    std::string Detail;
};

// Refuses the call unless the condition holds.
void Require(bool condition, Shared::Services::ApiStatusCode code, std::string_view detail = {});

// The two statuses of gRPC itself that we answer with.
inline constexpr auto UnknownMethod = static_cast<Shared::Services::ApiStatusCode>(12);
inline constexpr auto InternalError = static_cast<Shared::Services::ApiStatusCode>(13);

// Inside a catch: the refusal that was thrown, or one that names the trouble with the disk. Anything else is a fault of
// ours, which is logged and answered with InternalError, since clients show a popup for that one only.
Refusal CurrentRefusal(std::string_view method);

// Inside a catch: whether the disk did not take a change, and may do so once there is room.
bool MayDiskTakeItLater();

// Logs that a method has no handler, and says so to the caller.
[[noreturn]] void RefuseUnknownMethod(std::string_view method);

} // namespace Server
