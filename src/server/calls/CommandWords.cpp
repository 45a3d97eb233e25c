#include "server/calls/CommandWords.h"

#include "core/Strings.h"
#include "server/calls/Call.h"
#include "server/players/Accounts.h"

std::int64_t Server::ExpectUser(Call& call, const std::string& word)
{
    const std::int64_t userId = Expect(ParseLong(word));
    if (!Accounts(call.Store()).Exists(userId))
        throw std::runtime_error(fmt::format("There is no user {}; \"players\" lists all users", userId));
    return userId;
}
