#include "server/players/Friends.h"

#include "server/calls/Routes.h"

namespace Server {

using Shared::Objects::FriendStatus;

namespace {

// One row for each direction, with the FriendStatus in which `user` stands to `other`.
const Service service([](Routes& routes) {
    routes.Tables("CREATE TABLE IF NOT EXISTS friends (user INTEGER, other INTEGER, status INTEGER, since INTEGER, "
                  "PRIMARY KEY (user, other))");
});

} // namespace

std::vector<std::pair<std::int64_t, FriendStatus>> FriendsOfCaller(Call& call)
{
    std::vector<std::pair<std::int64_t, FriendStatus>> friends;
    for (const auto& [other, status] : call.Store().Select<std::int64_t, FriendStatus>(
             "SELECT other, status FROM friends WHERE user = ? AND status IN (?, ?) ORDER BY other",
             {call.UserId(), FriendStatus::Friend, FriendStatus::FavoriteFriend}))
        friends.emplace_back(other, status);
    return friends;
}

} // namespace Server
