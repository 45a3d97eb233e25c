#pragma once

#include "shared/objects/UserProfile.h"

namespace Server {

class Call;

// The caller's friends by user id, each as Friend or FavoriteFriend.
std::vector<std::pair<std::int64_t, Shared::Objects::FriendStatus>> FriendsOfCaller(Call& call);

} // namespace Server
