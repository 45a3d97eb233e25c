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

    // Players count from 1, residents from here.
    static constexpr std::int64_t FirstResidentId = 1'000'000'000;

    explicit Accounts(Database& store) : _store(store) {}

    // Nobody can log in to it until it has a token.
    Account Create();
    // One whose ids are settled. It may exist already.
    void Enter(const Account& account);

    // Makes the user's former token unknown.
    std::string IssueToken(std::int64_t userId);

    // Whether a player has ever made one here.
    bool HaveBegun() const;
    bool Exists(std::int64_t userId) const;
    std::optional<std::int64_t> FindByToken(const std::string& token) const;
    std::optional<std::int64_t> FindByPlayerId(const std::string& playerId) const;

private:
    Database& _store;
};

} // namespace Server
