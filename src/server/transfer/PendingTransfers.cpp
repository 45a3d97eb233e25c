#include "server/transfer/PendingTransfers.h"

#include "core/Cipher.h"
#include "core/Hash.h"
#include "server/calls/Routes.h"
#include "shared/services/UserResponse.h"

namespace Server {

using namespace Shared::Services;

namespace {

constexpr std::size_t KeyLength = 32;

Cipher CipherOf(const std::string& key)
{
    return Cipher(HmacSha256(AsBytes(key), AsBytes("token")));
}

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS pending_transfers (key_hash BLOB PRIMARY KEY, step INTEGER, "
                  "device TEXT, user INTEGER, service INTEGER, identifier TEXT, expires_at INTEGER)");
});

} // namespace

std::string PendingTransfers::Begin(const PendingTransfer& transfer)
{
    _call.Store().Run("DELETE FROM pending_transfers WHERE expires_at <= ?", {_call.Now()});

    std::string key = ToBase64Url(SecureRandom(KeyLength));
    Keep(key, transfer);
    return key;
}

void PendingTransfers::Keep(const std::string& key, const PendingTransfer& transfer)
{
    _call.Store().Run("INSERT INTO pending_transfers VALUES (?, ?, ?, ?, ?, ?, ?)",
                      {Sha256(AsBytes(key)), transfer.Next, transfer.DeviceId, transfer.UserId, transfer.Service,
                       transfer.Identifier, _call.Now() + Lifetime()});
}

std::optional<PendingTransfer> PendingTransfers::Find(const std::string& key, PendingTransfer::Step step) const
{
    const auto rows = _call.Store().Select<std::string, std::int64_t, TransferType, std::string>(
        "SELECT device, user, service, identifier FROM pending_transfers "
        "WHERE key_hash = ? AND step = ? AND expires_at > ?",
        {Sha256(AsBytes(key)), step, _call.Now()});
    if (rows.empty())
        return std::nullopt;
    const auto& [deviceId, userId, type, identifier] = rows.front();
    return PendingTransfer{step, deviceId, userId, type, identifier};
}

std::optional<PendingTransfer> PendingTransfers::FindOwn(const std::string& key, PendingTransfer::Step step) const
{
    const auto transfer = Find(key, step);
    return transfer && transfer->DeviceId == _call.DeviceId() ? transfer : std::nullopt;
}

void PendingTransfers::Finish(const std::string& key, std::int64_t userId, const std::string& token)
{
    EndAllOf(userId);
    Keep(key, {.Next = PendingTransfer::Step::Collect,
               .DeviceId = _call.DeviceId(),
               .UserId = userId,
               .Identifier = ToBase64Url(CipherOf(key).Encrypt(AsBytes(token)))});
}

std::optional<std::string> PendingTransfers::FindToken(const std::string& key) const
{
    const auto transfer = FindOwn(key, PendingTransfer::Step::Collect);
    if (!transfer)
        return std::nullopt;
    return std::string(AsText(CipherOf(key).Decrypt(FromBase64Url(transfer->Identifier).value())));
}

void PendingTransfers::End(const std::string& key)
{
    _call.Store().Run("DELETE FROM pending_transfers WHERE key_hash = ?", {Sha256(AsBytes(key))});
}

void PendingTransfers::EndAllOf(std::int64_t userId)
{
    _call.Store().Run("DELETE FROM pending_transfers WHERE user = ?", {userId});
}

TransferUserInfo PendingTransfers::Offer(const PendingTransfer& transfer, std::int64_t shownUserId)
{
    return Describe(Begin(transfer), shownUserId);
}

TransferUserInfo PendingTransfers::Describe(std::string key, std::int64_t userId) const
{
    const auto& profile = *_call.RecordOf<UserResponse>(userId).Profile;
    return {.TransactionKey = std::move(key), .Name = profile.Nickname, .Level = profile.Level.Value};
}

} // namespace Server
