#pragma once

#include "core/Date.h"

#include <cstdint>
#include <vector>

// Residents have lives of their own, and now and then they begin something: one plays the player's set list, signs the
// guest book and likes the club, one whom the player has met asks for friendship, and one to whom the player has given
// a song gives one back.
namespace Server {

class Call;

// Enters what they have done since the caller was last home: a few things in a week, and after a long absence those of
// the last week. What it is follows from the account and the day, so a call that is repeated finds the same.
void HearFromNeighbours(Call& call);

// When somebody comes to the caller on that day, if anybody does.
Date TimeOfVisit(Call& call, Date day);

// Friend lists tell when a resident was last here.
void ComeOnline(Call& call, std::int64_t resident, Date at);

// The residents among these know the caller from now on.
void MeetNeighbours(Call& call, const std::vector<std::int64_t>& userIds);

} // namespace Server
