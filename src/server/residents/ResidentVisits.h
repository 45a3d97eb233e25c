#pragma once

#include "core/Date.h"

#include <cstdint>
#include <vector>

// What residents begin by themselves, now and then: One plays a set list of the player, signs the guest book and likes
// the club. One whom the player has met sends a friend request. One to whom the player has given a song gives one back.
namespace Server {

class Call;

// Stores what residents have done for the caller since the last visit to home: a few things a week, and after a long
// absence only those of the last week. This follows from the account and the day alone, so a repeated call gives the
// same result.
void CatchUpWithResidents(Call& call);

// Returns the time at which a resident visits the caller on that game day, if any does.
Date TimeOfVisit(Call& call, Date day);

// Stores that the resident was online at that time, because friend lists show when a user was last there.
void ComeOnline(Call& call, std::int64_t resident, Date at);

// Remembers which residents the caller has met. They may send the caller a friend request later. Other users are
// ignored.
void RememberResidents(Call& call, const std::vector<std::int64_t>& userIds);

} // namespace Server
