#pragma once

#include "core/Date.h"

#include <cstdint>
#include <vector>

// Now and then, residents do something for a player on their own:
// - A resident plays a set list of the player, signs the guest book and likes the club.
// - A resident whom the player has met sends a friend request.
// - A resident to whom the player has given a song gives one back.
namespace Server {

class Call;

// Stores what residents have done for the caller since the last visit to the home screen, such as visits to the
// caller's club. Leaves out what is older than a week. A repeated call stores nothing twice.
void CatchUpWithResidents(Call& call);

// Returns the time at which a resident visits the caller on that game day. The time is the same for all residents, and
// is returned even if none comes on that day.
Date TimeOfVisit(Call& call, Date day);

// Stores that the resident was online at the time `at`, because friend lists show when a user was last online.
void ComeOnline(Call& call, std::int64_t resident, Date at);

// Remembers which residents the caller has met. They may send the caller a friend request later. Other users are
// ignored.
void RememberResidents(Call& call, const std::vector<std::int64_t>& userIds);

} // namespace Server
