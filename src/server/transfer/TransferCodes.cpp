#include "server/transfer/TransferCodes.h"

#include "core/Cipher.h"
#include "core/Hash.h"
#include "core/Strings.h"
#include "server/calls/Routes.h"
#include "server/system/Secrets.h"
#include "shared/consts/Consts.h"

namespace Server {

using Shared::Consts::TransferConsts;
using Shared::Services::ApiStatusCode;

namespace {

// Codes are copied by hand, so there is no 0, O, 1 or I in them.
constexpr std::string_view CodeCharacters = "23456789ABCDEFGHJKLMNPQRSTUVWXYZ";
static_assert(256 % CodeCharacters.size() == 0, "Every character has to be equally likely.");

constexpr std::size_t SaltLength = 16;

std::string NewCode()
{
    std::string code;
    for (const std::uint8_t byte : SecureRandom(TransferConsts::TransferCodeLength))
        code += CodeCharacters[byte % CodeCharacters.size()];
    return code;
}

// Codes are hashed without a salt, because a code's row is found by this hash. That is safe, for a code is too long to
// be guessed.
Bytes HashOf(const std::string& code)
{
    return Sha256(AsBytes(ToUpper(code)));
}

bool IsLetterOrDigit(char character)
{
    return (character >= '0' && character <= '9') || (character >= 'A' && character <= 'Z')
           || (character >= 'a' && character <= 'z');
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS transfer_codes (user INTEGER PRIMARY KEY, code_hash BLOB UNIQUE, "
                  "salt BLOB, password_hash BLOB, failures INTEGER, failed_at INTEGER)");
});

} // namespace

bool TransferCodes::IsIssued(std::int64_t userId) const
{
    return _call.Store().Find<std::int64_t>("SELECT user FROM transfer_codes WHERE user = ?", {userId}).has_value();
}

std::string TransferCodes::Issue(std::int64_t userId, const std::string& password)
{
    Require(std::ranges::all_of(password, IsLetterOrDigit), ApiStatusCode::StringNGWordIncluded);
    Require(std::ssize(password) >= TransferConsts::TransferPasswordMinLength
                && std::ssize(password) <= TransferConsts::TransferPasswordMaxLength,
            ApiStatusCode::StringLengthNotCorrect);

    std::string code = NewCode();
    const Bytes salt = SecureRandom(SaltLength);
    _call.Store().Run("DELETE FROM transfer_codes WHERE user = ?", {userId});
    _call.Store().Run("INSERT INTO transfer_codes VALUES (?, ?, ?, ?, 0, NULL)",
                      {userId, HashOf(code), salt, HashPassword(password, salt)});
    return code;
}

std::int64_t TransferCodes::Check(const std::string& code, const std::string& password)
{
    Database& store = _call.Store();
    const auto rows = store.Select<std::int64_t, Bytes, Bytes, int, Date>(
        "SELECT user, salt, password_hash, failures, failed_at FROM transfer_codes WHERE code_hash = ?",
        {HashOf(code)});
    Require(!rows.empty(), ApiStatusCode::TransferCodeNotFound);
    const auto& [userId, salt, passwordHash, storedFailures, failedAt] = rows.front();

    // Wrong passwords are counted per code, not per device, because a device can send any device id.
    const int failures = IsRecent(failedAt, _call.Now()) ? storedFailures : 0;
    Require(failures < AllowedFailures, ApiStatusCode::LimitExceed);

    if (!SecretsEqual(HashPassword(password, salt), passwordHash)) {
        store.Run("UPDATE transfer_codes SET failures = ?, failed_at = ? WHERE user = ?",
                  {failures + 1, _call.Now(), userId});
        _call.RefuseKeepingChanges(ApiStatusCode::TransferCodeNotFound);
    }
    store.Run("UPDATE transfer_codes SET failures = 0 WHERE user = ?", {userId});
    return userId;
}

} // namespace Server
