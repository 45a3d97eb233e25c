#pragma once

#include "shared/objects/UserDetailProfile.h"

namespace Server {

class Call;

// A player's profile page as the caller may see it. It holds only what is shown on it: what is private is not sent.
Shared::Objects::UserDetailProfile PublicPage(Call& call, std::int64_t userId);

} // namespace Server
