#pragma once

#include "core/Bytes.h"
#include "shared/services/ApiStatusCode.h"

#include <expected>

namespace Server {

class Database;

// Who is logged in, and on which device. A user has one session at a time; only its hash is stored.
class Sessions {
public:
    static void MakeTable(Database& store);

    explicit Sessions(Database& store) : _store(store) {}

    // Ends the user's former session, and returns the bytes of a new one.
    Bytes Begin(std::int64_t userId, const std::string& deviceId);

    // Ends the user's session. `succeedingDeviceId` is the device on which the user plays from now on. If the session
    // was on another device, that device is told at its next call that the user now plays elsewhere.
    void End(std::int64_t userId, const std::string& succeedingDeviceId);

    // Returns the session's user or, if the session is not valid, the code that tells the client why.
    std::expected<std::int64_t, Shared::Services::ApiStatusCode> Find(ByteView session,
                                                                      const std::string& deviceId) const;

    // Whether at most one user is logged in.
    bool AreOfOneUser() const;

private:
    Database& _store;
};

} // namespace Server
