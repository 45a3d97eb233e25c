#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace Server {

class Database;

// The users that exist, and the tokens with which their devices log in. A user has one token; only its hash is stored.
class Accounts {
public:
    struct Account {
        std::int64_t UserId = 0;
        std::string PlayerId;
    };

    // The user ids of players count up from 1, those of residents from this number.
    static constexpr std::int64_t FirstResidentId = 1'000'000'000;

    explicit Accounts(Database& store) : _store(store) {}

    // Makes an account with new ids. Nobody can log in to it until IssueToken() has been called for it.
    Account Create();
    // Makes an account with the given ids. Does nothing if the user exists already.
    void Enter(const Account& account);

    // Returns a new token for the user. The former one is no longer valid.
    std::string IssueToken(std::int64_t userId);

    // Whether any player has an account here. Residents do not count.
    bool HavePlayers() const;
    bool Exists(std::int64_t userId) const;
    std::optional<std::int64_t> FindByToken(const std::string& token) const;
    std::optional<std::int64_t> FindByPlayerId(const std::string& playerId) const;

private:
    Database& _store;
};

} // namespace Server
