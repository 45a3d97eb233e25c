#pragma once

#include "shared/objects/UserDetailProfile.h"

namespace Server {

class Call;

// Returns a player's profile page as the caller may see it. What the player hides is not sent at all.
Shared::Objects::UserDetailProfile PublicPage(Call& call, std::int64_t userId);

} // namespace Server
