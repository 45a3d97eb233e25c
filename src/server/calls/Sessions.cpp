#include "server/calls/Sessions.h"

#include "core/Cipher.h"
#include "core/Hash.h"
#include "server/store/Database.h"

namespace Server {

using Shared::Services::ApiStatusCode;

namespace {

constexpr std::size_t SessionLength = 32;

} // namespace

void Sessions::MakeTable(Database& store)
{
    // `ended` is null while the session is valid. Afterwards it is the status code with which calls of that session are
    // refused.
    store.RunScript("CREATE TABLE IF NOT EXISTS sessions (hash BLOB PRIMARY KEY, user INTEGER, device TEXT, "
                    "ended INTEGER);"
                    "CREATE INDEX IF NOT EXISTS sessions_of_user ON sessions (user)");
}

Bytes Sessions::Begin(std::int64_t userId, const std::string& deviceId)
{
    End(userId, deviceId);
    Bytes session = SecureRandom(SessionLength);
    _store.Run("INSERT INTO sessions VALUES (?, ?, ?, NULL)", {Sha256(session), userId, deviceId});
    return session;
}

void Sessions::End(std::int64_t userId, const std::string& succeedingDeviceId)
{
    // From now on, the user logs in on `succeedingDeviceId`. The user's valid session, on this or another device, is
    // marked as ended. It is not deleted, because the status code in its row tells that device why the player has to
    // log in again. Sessions on `succeedingDeviceId` that had already ended before are deleted.
    _store.Run("DELETE FROM sessions WHERE user = ? AND device = ? AND ended IS NOT NULL",
               {userId, succeedingDeviceId});
    _store.Run("UPDATE sessions SET ended = iif(device = ?, ?, ?) WHERE user = ? AND ended IS NULL",
               {succeedingDeviceId, ApiStatusCode::UserSessionExpired, ApiStatusCode::AnotherDeviceLogined, userId});
}

std::expected<std::int64_t, ApiStatusCode> Sessions::Find(ByteView session, const std::string& deviceId) const
{
    const auto rows = _store.Select<std::int64_t, int>("SELECT user, ended FROM sessions WHERE hash = ? AND device = ?",
                                                       {Sha256(session), deviceId});
    if (rows.empty())
        return std::unexpected(ApiStatusCode::UserSessionNotValid);
    const auto [userId, ended] = rows.front();
    if (ended != 0)
        return std::unexpected(static_cast<ApiStatusCode>(ended));
    return userId;
}

bool Sessions::AreOfOneUser() const
{
    constexpr Sql query = "SELECT count(*) FROM (SELECT DISTINCT user FROM sessions WHERE ended IS NULL LIMIT 2)";
    return _store.Find<int>(query) < 2;
}

} // namespace Server
