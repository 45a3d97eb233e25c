#include "server/players/Accounts.h"

#include "core/Cipher.h"
#include "core/Hash.h"
#include "server/calls/Routes.h"
#include "server/system/Secrets.h"

namespace Server {

namespace {

constexpr std::size_t TokenLength = 32;
constexpr int PlayerIdLength = 9;

const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS accounts (user INTEGER PRIMARY KEY AUTOINCREMENT, "
                  "player_id TEXT UNIQUE, token_hash BLOB UNIQUE)");
});

} // namespace

Accounts::Account Accounts::Create()
{
    std::string playerId;
    do
        playerId = RandomDigits(PlayerIdLength);
    while (FindByPlayerId(playerId));
    const auto last = _store.Find<std::int64_t>("SELECT max(user) FROM accounts WHERE user < ?", {FirstResidentId});
    const Account account{*last + 1, playerId};
    Enter(account);
    return account;
}

void Accounts::Enter(const Account& account)
{
    _store.Run("INSERT INTO accounts (user, player_id) VALUES (?, ?) ON CONFLICT (user) DO NOTHING",
               {account.UserId, account.PlayerId});
}

std::string Accounts::IssueToken(std::int64_t userId)
{
    // A token is random and too long to be guessed. So, unlike a password, it can be stored as a plain hash without
    // salt.
    std::string token = ToBase64Url(SecureRandom(TokenLength));
    _store.Run("UPDATE accounts SET token_hash = ? WHERE user = ?", {Sha256(AsBytes(token)), userId});
    return token;
}

bool Accounts::HavePlayers() const
{
    return _store.Find<std::int64_t>("SELECT user FROM accounts WHERE user < ?", {FirstResidentId}).has_value();
}

bool Accounts::Exists(std::int64_t userId) const
{
    return _store.Find<std::int64_t>("SELECT user FROM accounts WHERE user = ?", {userId}).has_value();
}

std::optional<std::int64_t> Accounts::FindByToken(const std::string& token) const
{
    return _store.Find<std::int64_t>("SELECT user FROM accounts WHERE token_hash = ?", {Sha256(AsBytes(token))});
}

std::optional<std::int64_t> Accounts::FindByPlayerId(const std::string& playerId) const
{
    return _store.Find<std::int64_t>("SELECT user FROM accounts WHERE player_id = ?", {playerId});
}

} // namespace Server
